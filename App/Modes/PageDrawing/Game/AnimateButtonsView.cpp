/*
 * Lays two invisible buttons over the stage and passes their clicks on as events.
 * AddAnimateButtons builds the canvas and both areas, and OnCreated ties each to its handler.
 * Without a friend the standard area fills the canvas; with one, each area is fitted to its
 * character.
 */
#include "App/Modes/PageDrawing/Game/AnimateButtonsView.h"

namespace App::PageDrawing {
namespace {

constexpr int BelowTheScreen = -1;
constexpr float UnitsOfInterface = 100;  // in one of the world

UI::Button& AddArea(UI::Parent parent, const std::string& name) {
  UI::Button& button = UI::MakeButton(UI::AddImage(parent, name).Color(Clear).Stretch());
  button.pressedTint = White;
  return button;
}

}  // namespace

void AnimateButtonsView::OnCreated() {
  _standardPlayButton->OnClick(*this, &AnimateButtonsView::HandleStandardClick);
  _optionalPlayButton->OnClick(*this, &AnimateButtonsView::HandleOptionalClick);
}

void AnimateButtonsView::SetHasOptional(bool hasOptional) {
  _optionalPlayButton->Object().SetActive(hasOptional);
  if (!hasOptional) ResetStandardButtonParameters();
}

void AnimateButtonsView::ResetStandardButtonParameters() {
  // Undoes what SetRectParameters did: anchors in opposite corners without offsets fill the parent
  // again.
  UI::RectOf(_standardPlayButton->Object()).Anchors({0, 0}, {1, 1}).Offsets({}, {});
}

void AnimateButtonsView::SetRectParameters(UI::Button& target, const Rect& character) const {
  // The offset is added once to the full size, so half of it lies on each side: a character 2 by 3
  // gets 360 by 460.
  const Vec2 size = character.Size() * UnitsOfInterface + Vec2{_clickAreaOffset, _clickAreaOffset};
  UI::RectOf(target.Object()).Anchor(UI::Center).Size(size).At(character.Center() * UnitsOfInterface);
}

AnimateButtonsView& AddAnimateButtons(SceneObject& game) {
  UI::Canvas& canvas = UI::AddCanvas(game, "Animate Buttons", BelowTheScreen);
  auto& self = canvas.Object().AddComponent<AnimateButtonsView>();
  self._standardPlayButton = AddArea(canvas, "Character");
  self._optionalPlayButton = AddArea(canvas, "Friend");
  return self;
}

}  // namespace App::PageDrawing
