#include "App/PaintingScreen/ClearProgress/RestartQuestion.h"

namespace App::PaintingScreen {

Task<> RestartQuestion::AskAsync() {
  if (std::exchange(_isRestartPopupShowed, true)) co_return;
  _commonSounds.PlaySound_ChooseTap();
  const bool startsOver = co_await _restartPopup.ShowDialogueWindowAsync(_lifetime);
  _restartPopup.Release();
  _isRestartPopupShowed = false;
  if (startsOver) OnClearPressed();
}

void BindRestartQuestion(Scope::Builder& builder, ClearButton& clearButton, ClearProgressPopup& bin) {
  builder.RegisterInstance(clearButton);
  builder.RegisterInstance(bin);
  BindRestartPopup(builder, OfRun<RestartPopupConfiguration>());
  builder.Register<RestartQuestion>().AsSelf().As<ClearProgressService>();
}

}  // namespace App::PaintingScreen
