#pragma once
#include <map>
#include <optional>

#include "App/Tools/Analytics/GameProcessAnalyticsSender.h"
#include "App/Tools/Shelf/ShelfPalette.h"
#include "App/Tools/Shelf/ToolShelfConfiguration.h"
#include "App/Tools/Shelf/ToolView.h"

namespace App::Tools {

class PaintShelf;

// The game's tools, side by side on a board.
class ShelfPaletteInstrument : public ShelfPalette {
 public:
  Required<SceneObject> instrumentsContainer{*this, "instrumentsContainer"};
  Required<PaintShelf> shelf{*this, "shelf"};
  std::optional<ToolShelfConfiguration> overridePreset;  // in place of the device's

  void Initialize() { CreateInstruments(); }
  void Setup() { UpdateSelected(_tools->CurrentToolType()); }
  void UpdateInstrumentsImage();
  void UpdateInstrument(ToolType type);
  void UpdateSelected(ToolType type);

 protected:
  void FitScreen() override;
  void HandleShinesReady() override { UpdateInstrumentsImage(); }

 private:
  const ToolShelfConfiguration& Preset() const {
    return overridePreset ? *overridePreset : _configuration->targetPreset;
  }
  float ToolWidth() const;
  void CreateInstruments();
  void CreateInstrument(ToolType type);
  void ShowColor(ToolType type, ToolView& view);
  void HandleToolSelected(ToolType type);

  Needs<GameToolsSetup> _gameTools{*this};
  Needs<ToolShelfConfigurationProvider> _configuration{*this};
  Needs<GameProcessAnalyticsSender> _analytics{*this};
  std::map<ToolType, Ref<ToolView>> _toolsByTypes;
};

}  // namespace App::Tools
