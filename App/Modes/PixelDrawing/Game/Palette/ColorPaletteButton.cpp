#include "App/Modes/PixelDrawing/Game/Palette/ColorPaletteButton.h"

namespace App::PixelDrawing {

void ColorPaletteButton::Initialized(int index, Engine::Color color, const PixelDrawingPaletteImage& sign,
                                     PaintingScreen::RadialBurstEffect& radialBurstEffect) {
  Initialize(index, color, radialBurstEffect);
  SetInteractable(false);
  hollowIcon->Sprite(sign.paletteSprite).SetColor(SignOnButton(color));
  filledIcon->Sprite(sign.cellSprite).Scale(0);
  MarkAsSelected(false);
  body->Scale(defaultScale);
  Place().SetLocalScale(defaultScale);
}

void ColorPaletteButton::JoinSelection(Sequence& growing) {
  growing.Join(ScaleTo(filledIcon->Object(), 1, fadeAnimationDuration).Ease(Ease::OutBackBy(2)));
}

void ColorPaletteButton::JoinDeselection(Sequence& shrinking) {
  shrinking.Join(ScaleTo(filledIcon->Object(), 0, fadeAnimationDuration).Ease(Ease::Linear));
}

ColorPaletteButton& AddColorPaletteButton(SceneObject& parent, const std::string& name) {
  ColorPaletteButton* added = nullptr;
  parent.AddChild(name, [&](SceneObject& object) {
    added = &object.AddComponent<ColorPaletteButton>();
    PaintingScreen::FillNumberButton(object, *added);
    added->hollowIcon = UI::AddImage(*added->body, "Sign").Untouchable();
    added->filledIcon = UI::AddImage(*added->body, "Filled Sign").Untouchable();
    for (UI::Image* icon : {&*added->hollowIcon, &*added->filledIcon})
      icon->Box().Anchors({0.2f, 0.25f}, {0.8f, 0.85f}).Offsets({}, {});
  });
  return *added;
}

}  // namespace App::PixelDrawing
