#pragma once
#include "App/PaintingScreen/NumberPalette/NumberPaletteView.h"

namespace App::ColorByNumber {

using namespace Engine;

// The palette's button for one number, in the number's colour.
class ColorByNumberBrushButton : public PaintingScreen::NumberButton {
 public:
  Required<UI::Label> hollowIcon{*this, "hollowIcon"};  // the number

  void Initialize(int index, Engine::Color color, PaintingScreen::RadialBurstEffect& radialBurstEffect);
  void Restart();  // at rest and in full size again

 protected:
  void JoinSelection(Sequence& growing) override;
  void JoinDeselection(Sequence& shrinking) override;
  void SelectAtOnce() override { hollowIcon->Scale(activeScale); }
  void DeselectAtOnce() override { hollowIcon->Scale(defaultScale).Turn(0); }
};

ColorByNumberBrushButton& AddBrushButton(UI::Parent parent, int index, Color color,
                                         PaintingScreen::RadialBurstEffect& radialBurstEffect);

}  // namespace App::ColorByNumber
