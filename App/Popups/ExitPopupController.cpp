#include "App/Popups/ExitPopupController.h"

#include "App/Popups/QuestionLooks.h"
#include "Core/Finally.h"
#include "Core/Log.h"

namespace App::Popups {

Task<bool> ExitPopupController::AskAsync(CancellationToken token) {
  if (std::exchange(_isAsking, true)) co_return false;
  const Finally end([this] { Release(); });
  _popup =
      co_await _configuration.templateReference.Instantiate(_canvasProvider.PopupCanvas().Object(), token);
  co_await PrepareAsync(*_popup);
  if (token.IsCancelled() || !_popup) throw Cancelled();
  if (_isTakenAway) co_return false;
  co_return co_await _popup->Get<QuestionWindow>().AskAsync(token) == Answer::Yes;
}

Task<bool> ExitPopupController::ShowDialogueWindowAsync(CancellationToken token) {
  try {
    co_return co_await AskAsync(token);
  } catch (const Cancelled&) {
    throw;
  } catch (...) {
    Log::Exception(std::current_exception(), "showing a question");
  }
  co_return false;
}

void ExitPopupController::TakeAway() {
  _isTakenAway = _isAsking;
  if (_popup) _popup->Get<QuestionWindow>().Close();
}

void ExitPopupController::Release() {
  if (_popup) _configuration.templateReference.Release(*_popup);
  _popup = nullptr;
  _isAsking = _isTakenAway = false;
}

void DefineExitPopup() {
  Templates::Current().Define("ExitPopup", [](SceneObject& popup) {
    BuildMascotQuestion(popup, "exit-title").staysDarkUntilGone = true;
  });
}

}  // namespace App::Popups
