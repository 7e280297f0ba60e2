#include "App/PaintingScreen/NumberPalette/NumberButton.h"

#include "App/PaintingScreen/Buttons/HoldsPress.h"

namespace App::PaintingScreen {

void NumberButton::Initialize(int index, Engine::Color color, RadialBurstEffect& radialBurstEffect) {
  _index = index;
  _color = color;
  _radialBurstEffect = radialBurstEffect;
  frame->SetColor(color);
  body->SetColor(color);
}

void NumberButton::MarkAsSelected(bool isSelected) {
  shading->Object().SetActive(!isSelected);
  mark->Object().SetActive(isSelected);
}

Task<> NumberButton::EnableSelectionFrameAsync(CancellationToken token) {
  MarkAsSelected(true);
  _radialBurstEffect->PlayEffectAsync(Place().Position().XY(), _color, token).Forget();
  Sequence growing(body->Object());
  growing.Append(ScaleTo(body->Object(), activeScale, fadeAnimationDuration).Ease(Ease::OutQuad));
  JoinSelection(growing);
  return PlayOrRest(growing, std::move(token));
}

Task<> NumberButton::DisableSelectionFrameAsync(CancellationToken token) {
  MarkAsSelected(false);
  Sequence shrinking(body->Object());
  shrinking.Append(ScaleTo(body->Object(), defaultScale, fadeAnimationDuration).Ease(Ease::OutQuad));
  JoinDeselection(shrinking);
  return PlayOrRest(shrinking, std::move(token));
}

Task<> NumberButton::PlayOrRest(Sequence sequence, CancellationToken token) {
  co_await sequence.End(token);
  if (!token.IsCancelled() || !IsAlive()) co_return;
  body->Scale(defaultScale);
  DeselectAtOnce();
}

void NumberButton::FastEnableSelectionFrame() {
  MarkAsSelected(true);
  body->Scale(activeScale);
  SelectAtOnce();
}

Task<> NumberButton::PlayDisableAnimation() {
  SetInteractable(false);
  co_await ScaleTo(Object(), 0, fadeAnimationDuration).Ease(Ease::InBack).End();
  Object().SetActive(false);
}

// The column of buttons lies exactly over that of their places.
void NumberButton::TryPlayAnimationMovingToPositionPlaceholder() {
  if (HasPlace()) MoveLocalYTo(Object(), PlaceInColumn(), movementAnimationDuration);
}

void FillNumberButton(SceneObject& object, NumberButton& button) {
  button.frame = object.AddComponent<UI::Image>().Sprite("NumberPalette/Frame");
  button.button = UI::MakeButton(*button.frame).PressedScale(0.94f);
  object.AddComponent<HoldsPress>();
  button.button->disabledTint = White;  // it keeps its colour while the shelf slides in
  button.body = UI::AddImage(object, "Body", "NumberPalette/Body").Untouchable().Stretch();
  button.mark = UI::AddImage(*button.body, "Selected", "NumberPalette/Selected").Untouchable().Stretch();
  button.mark->Object().SetActive(false);
  button.shading = UI::AddImage(object, "Shading", "NumberPalette/Shading").Untouchable().Stretch();
}

}  // namespace App::PaintingScreen
