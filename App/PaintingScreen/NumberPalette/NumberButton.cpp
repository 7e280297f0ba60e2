#include "App/PaintingScreen/NumberPalette/NumberButton.h"

namespace App::PaintingScreen {

void NumberButton::Initialize(int index, Engine::Color color, RadialBurstEffect& radialBurstEffect) {
  _index = index;
  _color = color;
  _radialBurstEffect = radialBurstEffect;
  _frame->SetColor(color);
  _body->SetColor(color);
}

void NumberButton::MarkAsSelected(bool isSelected) {
  _shading->Object().SetActive(!isSelected);
  _mark->Object().SetActive(isSelected);
}

Task<> NumberButton::EnableSelectionFrameAsync(CancellationToken token) {
  MarkAsSelected(true);
  _radialBurstEffect->PlayEffectAsync(Place().Position().XY(), _color, token).Forget();
  Sequence growing(_body->Object());
  growing.Append(ScaleTo(_body->Object(), _activeScale, _fadeAnimationDuration).Ease(Ease::OutQuad));
  JoinSelection(growing);
  return PlayOrRest(growing, std::move(token));
}

Task<> NumberButton::DisableSelectionFrameAsync(CancellationToken token) {
  MarkAsSelected(false);
  Sequence shrinking(_body->Object());
  shrinking.Append(ScaleTo(_body->Object(), _defaultScale, _fadeAnimationDuration).Ease(Ease::OutQuad));
  JoinDeselection(shrinking);
  return PlayOrRest(shrinking, std::move(token));
}

Task<> NumberButton::PlayOrRest(Sequence sequence, CancellationToken token) {
  co_await sequence.End(token);
  if (!token.IsCancelled() || !IsAlive()) co_return;
  _body->Scale(_defaultScale);
  DeselectAtOnce();
}

void NumberButton::FastEnableSelectionFrame() {
  MarkAsSelected(true);
  _body->Scale(_activeScale);
  SelectAtOnce();
}

Task<> NumberButton::PlayDisableAnimation() {
  SetInteractable(false);
  co_await ScaleTo(Object(), 0, _fadeAnimationDuration).Ease(Ease::InBack).End();
  Object().SetActive(false);
}

// The column of buttons lies exactly over that of their places.
void NumberButton::TryPlayAnimationMovingToPositionPlaceholder() {
  if (HasPlace()) MoveLocalYTo(Object(), PlaceInColumn(), _movementAnimationDuration);
}

void FillNumberButton(SceneObject& object, NumberButton& button) {
  button._frame = object.AddComponent<UI::Image>().Sprite("NumberPalette/Frame");
  button._button = UI::MakeButton(*button._frame).PressedScale(0.94f);
  button._button->disabledTint = White;  // it only waits for the shelf
  button._body = UI::AddImage(object, "Body", "NumberPalette/Body").Untouchable().Stretch();
  button._mark = UI::AddImage(*button._body, "Selected", "NumberPalette/Selected").Untouchable().Stretch();
  button._mark->Object().SetActive(false);
  button._shading = UI::AddImage(object, "Shading", "NumberPalette/Shading").Untouchable().Stretch();
}

}  // namespace App::PaintingScreen
