#include "App/AppUpdate/UpdateAppPopupService.h"

#include "App/BackButton/EscapeButtonClickHandler.h"
#include "App/ParentalGate/SumGate.h"
#include "Async/Waits.h"
#include "Device/Device.h"
#include "Toolkit/Native/DeviceCalls.h"

namespace App::AppUpdate {

using BackButton::EscapeButtonClickHandler;
using ParentalGate::SumGate;

Task<> UpdateAppPopupService::GetPopupView(CancellationToken token) {
  if (_popupView) co_return;
  SceneObject& scene = Scenes::Current().Root();
  const Ref<SceneObject> popup = co_await _updateAppData.updatePopupTemplate.Instantiate(scene, token);
  _popupView = popup->Get<UpdateAppPopupView>();
  _popupView->closeButton->OnClick(*this, &UpdateAppPopupService::DelayedCloseApp);
  _popupView->updateLaterButton->OnClick(*this, &UpdateAppPopupService::HidePopup);
  _popupView->updateNowButton->OnClick(*this, &UpdateAppPopupService::TryGoToAppStore);
}

Task<> UpdateAppPopupService::ShowAsync(UpdateType updateType, CancellationToken token) {
  _currentType = updateType;
  _isLeaving = false;
  co_await GetPopupView(token);
  _popupView->SetType(updateType);
  _popupView->SetLocalizationTerms(_updateAppData.terms);
  _popupIterationComplete = {};
  co_await _popupView->ShowPopupAsync(token);
  _updateAppAnalytics.SetUpdateType(_currentType);
  _updateAppAnalytics.UpdatePopupBeginEvent();
  popupShowed(updateType);
  SubscribeBackButton(updateType);
}

void UpdateAppPopupService::SubscribeBackButton(UpdateType updateType) {
  if (updateType == UpdateType::Soft)
    EscapeButtonClickHandler::Subscribe({*this, &UpdateAppPopupService::HidePopup});
  if (updateType == UpdateType::Force)
    EscapeButtonClickHandler::Subscribe({*this, &UpdateAppPopupService::DelayedCloseApp});
}

Task<> UpdateAppPopupService::HideAsync(CancellationToken token) {
  EscapeButtonClickHandler::Unsubscribe({*this, &UpdateAppPopupService::HidePopup});
  co_await _popupView->HidePopupAsync(token);
  popupClosed(_currentType);
  _popupIterationComplete.TrySetResult();
}

void UpdateAppPopupService::HidePopup() {
  if (SumGate::Instance()->isPopupShown || std::exchange(_isLeaving, true)) return;
  _updateAppAnalytics.UpdatePopupSkipSoftEvent();
  closePressed(_currentType);
  HideAsync({}).Forget();
}

void UpdateAppPopupService::DelayedCloseApp() {
  if (SumGate::Instance()->isPopupShown || std::exchange(_isLeaving, true)) return;
  closePressed(_currentType);
  DelayedCloseAppAsync().Forget();
}

Task<> UpdateAppPopupService::DelayedCloseAppAsync() {
  _updateAppAnalytics.UpdatePopupUserDeclineEvent();
  co_await Delay(DelayBeforeQuit);
  Device::Current().Quit();
}

void UpdateAppPopupService::TryGoToAppStore() {
  updatePressed(_currentType);
  SumGate::Instance()->Show({*this, &UpdateAppPopupService::GoToAppStore});
}

void UpdateAppPopupService::GoToAppStore() {
  _currentType == UpdateType::Force ? _updateAppAnalytics.UpdatePopupAcceptForceEvent()
                                    : _updateAppAnalytics.UpdatePopupAcceptSoftEvent();
  Toolkit::DeviceCalls::OpenURL(_updateAppData.GetStoreLink());
}

void UpdateAppPopupService::Dispose() {
  _popupIterationComplete.TrySetCancelled();
  if (_popupView) _popupView->Object().Destroy();
}

}  // namespace App::AppUpdate
