/*
 * Turns a pull on the bin into clearing the picture. OnPointerDown starts the drag, OnDrag moves
 * the bin and whitens the picture, and OnPointerUp picks RiseAndClear or Return by the height
 * reached. Both end in Rest, which makes the bin touchable again. The clearing itself is
 * ClearAsync: the reset action, a second's wait, the previous stage, then ClearPressed.
 */
#include "App/Modes/PageDrawing/Screen/ClearButton.h"

#include "Async/Waits.h"
#include "Graphics/Screen.h"

namespace App::PageDrawing {

void ClearButton::OnStart() {
  _isActive ? TurnOn() : TurnOff();
  initClearButtonPosition = ClearRectTransform->Box().AnchoredPosition();
  HideArrows();
}

void ClearButton::TurnOn() {
  // Without permission the state is left as it was, so a click on a button that is off leaves it
  // off.
  if (!_isAllowedToActivate || !_isAllowedToActivate->Value()) return;
  _isActive = true;
  SetInteractable(true);
}

void ClearButton::TurnOff() {
  _isActive = false;
  SetInteractable(false);
}

void ClearButton::OnClickHandler() {
  if (_isActive) {
    _onActiveClickResponse();
    TurnOff();
  } else {
    _onNonActiveClickResponse();
    TurnOn();
  }
}

void ClearButton::OnPointerDown(PointerEvent& event) {
  SceneObject& bin = ClearRectTransform->Object();
  if (!event.rawPressObject || event.rawPressObject->Name() != bin.Name()) return;
  for (const Ref<UI::Image>& arrow : _arrowsRectTransform) arrow->Object().SetActive(true);
  isDragging_ = true;
  deltaPosition = event.position;
  ClearTraceRectTransform->alpha = 1;
  KillTweens(bin);
  Sequence(bin).Append(ScaleTo(bin, 1.05f, 0.1f)).Append(ScaleTo(bin, 1, 0.1f));
  _commonSounds->PlaySound_BinClicks();
}

void ClearButton::OnDrag(PointerEvent& event) {
  if (!isDragging_) return;
  // Pixels become units of a screen 1080 high: at 2160 pixels the factor is 2, and a pull of 800
  // pixels gives y = 400.
  const float pixelsPerUnit = float(Screen::Current().Height()) / 1080;
  const float y = (event.position.y - deltaPosition.y) / pixelsPerUnit;
  // Beyond the track's ends the bin stays where the last accepted move left it.
  if (y < initClearButtonPosition.y || y > TrackTop) return;
  ClearRectTransform->At(0, y);
  // At y = 275.4 of 550.8 the white is half opaque.
  whiteLayer->SetColor(White.WithAlpha(y / TrackTop));
  RefreshArrows();
}

void ClearButton::OnPointerUp(PointerEvent&) {
  _commonSounds->StopSound_BinClicks();
  // Goes on only if OnPointerDown accepted the press, so a touch that began elsewhere can't clear.
  if (!std::exchange(isDragging_, false)) return;
  // No new grab until Rest, while the bin slides by itself.
  ClearRectTransform->isTouchable = false;
  if (ClearRectTransform->Box().AnchoredPosition().y > ClearThreshold)
    RiseAndClear();
  else
    Return();
}

// Those that the bin has passed are gone.
void ClearButton::RefreshArrows() {
  const float height = ClearRectTransform->Box().AnchoredPosition().y;
  for (const Ref<UI::Image>& arrow : _arrowsRectTransform)
    arrow->Object().SetActive(arrow->Box().AnchoredPosition().y >= height);
}

void ClearButton::HideArrows() {
  ClearTraceRectTransform->alpha = 0;
  for (const Ref<UI::Image>& arrow : _arrowsRectTransform) arrow->Object().SetActive(false);
}

void ClearButton::RiseAndClear() {
  _commonSounds->PlaySound_BinDelete();
  UI::FadeTo(*whiteLayer, 1, 0.2f);
  UI::SlideYTo(*ClearRectTransform, TrackTop, 0.2f).OnComplete([this] {
    ClearAsync(Lifetime()).Forget();
    ClearRectTransform->At(initClearButtonPosition);
    Rest();
  });
}

void ClearButton::Return() {
  // The speed is constant: from 250 units away the slide takes 0.5 seconds.
  const float duration = ClearRectTransform->Box().AnchoredPosition().Length() / ReturnSpeed;
  UI::FadeTo(*whiteLayer, 0, duration);
  UI::SlideTo(*ClearRectTransform, {}, duration).OnUpdate([this] { RefreshArrows(); }).OnComplete([this] {
    Rest();
  });
}

void ClearButton::Rest() {
  ClearRectTransform->isTouchable = true;
  HideArrows();
}

Task<> ClearButton::ClearAsync(CancellationToken token) {
  whiteLayer->isTouchable = true;
  if (_actionReset) _actionReset();
  co_await Delay(1, token);
  _gameStateService->MovePrevious();
  OnClickHandler();
  ClearPressed();
}

}  // namespace App::PageDrawing
