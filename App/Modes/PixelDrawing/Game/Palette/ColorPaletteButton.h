#pragma once
#include "App/Modes/PixelDrawing/Game/Board/PixelDrawingPaletteData.h"
#include "App/PaintingScreen/NumberPalette/NumberButton.h"

namespace App::PixelDrawing {

// A colour with its sign, which fills while the colour is selected.
class ColorPaletteButton : public PaintingScreen::NumberButton {
 public:
  Required<UI::Image> filledIcon{*this, "filledIcon"}, hollowIcon{*this, "hollowIcon"};
  int colorId = 0;  // in the tools' palette, for the statistics

  void Initialized(int index, Engine::Color color, const PixelDrawingPaletteImage& sign,
                   PaintingScreen::RadialBurstEffect& radialBurstEffect);

 protected:
  void JoinSelection(Sequence& growing) override;
  void JoinDeselection(Sequence& shrinking) override;
  void DeselectAtOnce() override { filledIcon->Scale(0); }
};

ColorPaletteButton& AddColorPaletteButton(SceneObject& parent, const std::string& name);

}  // namespace App::PixelDrawing
