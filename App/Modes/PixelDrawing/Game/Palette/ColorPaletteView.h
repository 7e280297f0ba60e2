#pragma once
#include "App/Modes/PixelDrawing/Content/PixelDrawingGameSounds.h"
#include "App/PaintingScreen/NumberPalette/NumberPaletteView.h"

namespace App::PixelDrawing {

class ColorPaletteView : public PaintingScreen::NumberPaletteView {
 protected:
  Shares ShownShares() const override { return {.tablet = 0.19f, .phone = 0.22f}; }
  void PlayShowSound() override { _sounds->PlaySound_PaletteShow(); }

 private:
  Needs<PixelDrawingGameSounds> _sounds{*this};
};

}  // namespace App::PixelDrawing
