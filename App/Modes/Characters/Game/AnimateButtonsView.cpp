#include "App/Modes/Characters/Game/AnimateButtonsView.h"

namespace App::Characters {
namespace {

constexpr int BelowTheScreen = -1;
constexpr float UnitsOfInterface = 100;  // in a unit of the world

UI::Button& AddArea(UI::Parent parent, const std::string& name) {
  UI::Button& button = UI::MakeButton(UI::AddImage(parent, name).Color(Clear).Stretch());
  button.pressedTint = White;
  return button;
}

}  // namespace

void AnimateButtonsView::OnCreated() {
  standardPlayButton->OnClick(*this, &AnimateButtonsView::HandleStandardClick);
  optionalPlayButton->OnClick(*this, &AnimateButtonsView::HandleOptionalClick);
}

void AnimateButtonsView::SetHasOptional(bool hasOptional) {
  optionalPlayButton->Object().SetActive(hasOptional);
  if (!hasOptional) ResetStandardButtonParameters();
}

void AnimateButtonsView::ResetStandardButtonParameters() {
  UI::RectOf(standardPlayButton->Object()).Anchors({0, 0}, {1, 1}).Offsets({}, {});
}

void AnimateButtonsView::SetRectParameters(UI::Button& target, const Rect& character) const {
  const Vec2 size = character.Size() * UnitsOfInterface + Vec2{clickAreaOffset, clickAreaOffset};
  UI::RectOf(target.Object()).Anchor(UI::Center).Size(size).At(character.Center() * UnitsOfInterface);
}

AnimateButtonsView& AddAnimateButtons(SceneObject& game) {
  UI::Canvas& canvas = UI::AddCanvas(game, "Animate Buttons", BelowTheScreen);
  auto& self = canvas.Object().AddComponent<AnimateButtonsView>();
  self.standardPlayButton = AddArea(canvas, "Character");
  self.optionalPlayButton = AddArea(canvas, "Friend");
  return self;
}

}  // namespace App::Characters
