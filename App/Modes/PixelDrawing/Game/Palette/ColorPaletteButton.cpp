#include "App/Modes/PixelDrawing/Game/Palette/ColorPaletteButton.h"

namespace App::PixelDrawing {

void ColorPaletteButton::Initialized(int index, Engine::Color color, const PixelDrawingPaletteImage& sign,
                                     PaintingScreen::RadialBurstEffect& radialBurstEffect) {
  Initialize(index, color, radialBurstEffect);
  SetInteractable(false);
  _hollowIcon->Sprite(sign.PaletteSprite).SetColor(SignOnButton(color));
  _filledIcon->Sprite(sign.CellSprite).Scale(0);
  MarkAsSelected(false);
  _body->Scale(_defaultScale);
  Place().SetLocalScale(_defaultScale);
}

void ColorPaletteButton::JoinSelection(Sequence& growing) {
  growing.Join(ScaleTo(_filledIcon->Object(), 1, _fadeAnimationDuration).Ease(Ease::OutBackBy(2)));
}

void ColorPaletteButton::JoinDeselection(Sequence& shrinking) {
  shrinking.Join(ScaleTo(_filledIcon->Object(), 0, _fadeAnimationDuration).Ease(Ease::Linear));
}

ColorPaletteButton& AddColorPaletteButton(SceneObject& parent, const std::string& name) {
  ColorPaletteButton* added = nullptr;
  parent.AddChild(name, [&](SceneObject& object) {
    added = &object.AddComponent<ColorPaletteButton>();
    PaintingScreen::FillNumberButton(object, *added);
    added->_hollowIcon = UI::AddImage(*added->_body, "Sign").Untouchable();
    added->_filledIcon = UI::AddImage(*added->_body, "Filled Sign").Untouchable();
    for (UI::Image* icon : {&*added->_hollowIcon, &*added->_filledIcon})
      icon->Box().Anchors({0.2f, 0.25f}, {0.8f, 0.85f}).Offsets({}, {});
  });
  return *added;
}

}  // namespace App::PixelDrawing
