#include "App/Popups/ExitPopupController.h"

#include "App/Shell/DevLogger.h"
#include "Core/Finally.h"
#include "Core/Log.h"

namespace App::Popups {

Task<bool> ExitPopupController::ShowDialogueWindowAsync(CancellationToken token) {
  if (std::exchange(_isAsking, true)) co_return false;
  const Finally end([this] { Release(); });
  const CompletionSource<bool> answer;
  const auto registration = token.OnCancel([answer] { answer.TrySetCancelled(); });
  co_await TryShowAsync(answer, token);
  const Task<bool> answered = answer.GetTask();
  try {
    co_await answered;
  } catch (const Cancelled&) {  // the caller hears of it below, once the popup is gone
  }
  co_await HideAsync(token);
  co_return answered.Result();
}

Task<> ExitPopupController::TryShowAsync(CompletionSource<bool> answer, CancellationToken token) {
  try {
    co_await ShowAsync(answer, token);
  } catch (const Cancelled&) {
    answer.TrySetCancelled();
  } catch (...) {
    Shell::DevLogger::LogError("Произошла ошибка при показе попапа: " + TextOf(std::current_exception()));
    answer.TrySetResult(false);
  }
}

Task<> ExitPopupController::ShowAsync(CompletionSource<bool> answer, CancellationToken token) {
  SceneObject& canvas = _canvasProvider.PopupCanvas().Object();
  const Ref<SceneObject> popup = co_await _configuration.TemplateReference.Instantiate(canvas, token);
  _view = popup->Get<ExitPopupView>();
  co_await _view->ShowAsync(answer, token);
}

Task<> ExitPopupController::HideAsync(CancellationToken token) {
  try {
    if (_view) co_await _view->HideAsync(token);
  } catch (const Cancelled&) {  // the scene went under it
  }
}

void ExitPopupController::Release() {
  if (_view) _configuration.TemplateReference.Release(_view->Object());
  _view = nullptr;
  _isAsking = false;
}

}  // namespace App::Popups
