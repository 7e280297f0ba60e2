#include "App/Modes/PageDrawing/Game/AnimateButtonsView.h"

namespace App::PageDrawing {
namespace {

constexpr int BelowTheScreen = -1;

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

// A child needn't aim: the halves of the screen meet between the two.
void AnimateButtonsView::SetHasOptional(bool hasOptional) {
  _optionalPlayButton->Object().SetActive(hasOptional);
  UI::RectOf(_standardPlayButton->Object()).Anchors({0, 0}, {hasOptional ? 0.5f : 1, 1}).Offsets({}, {});
  UI::RectOf(_optionalPlayButton->Object()).Anchors({0.5f, 0}, {1, 1}).Offsets({}, {});
}

AnimateButtonsView& AddAnimateButtons(SceneObject& game) {
  UI::Canvas& canvas = UI::AddCanvas(game, "Animate Buttons", BelowTheScreen);
  auto& self = canvas.Object().AddComponent<AnimateButtonsView>();
  self._standardPlayButton = AddArea(canvas, "Character");
  self._optionalPlayButton = AddArea(canvas, "Friend");
  return self;
}

}  // namespace App::PageDrawing
