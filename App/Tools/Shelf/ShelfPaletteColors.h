#pragma once
#include "App/Tools/Analytics/GameProcessAnalyticsSender.h"
#include "App/Tools/Shelf/ColorPaletteView.h"
#include "App/Tools/Shelf/ShelfPalette.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::Tools {

class ToolsShelf;

// All colours, patterns or shines of the tool in hand.
class ShelfPaletteColors : public ShelfPalette {
 public:
  static constexpr float Padding = 34;

  Required<UI::Grid> colorsContainer{*this, "colorsContainer"};
  float itemSize = Toolkit::ScreenUtils::FingerSizeUI(150);

  void Initialize();              // new items, as many as the tool has colours
  void Setup(ToolsShelf& shelf);  // makes them answer to touches
  void UpdateColorsParam();
  void UpdateSelectedColor(ColorPaletteView& view);
  void DeselectAllPalettes();

 protected:
  void HandleShinesReady() override;

 private:
  struct Item {
    Ref<ColorPaletteView> view;
    int colorId = 0;
  };
  void SetupItem(Item& item, const DippedTool& tool);
  void AddMissingItems(std::size_t count);

  Needs<GameProcessAnalyticsSender> _analytics{*this};
  Ref<ToolsShelf> _shelf;
  std::vector<Item> _createdPalettes;
};

}  // namespace App::Tools
