#include "App/PaintingScreen/ClearProgress/RestartQuestion.h"

namespace App::PaintingScreen {

Task<> RestartQuestion::AskAsync() {
  if (_restartPopup.IsAsking()) co_return;
  _commonSounds.PlaySound_ChooseTap();
  if (co_await _restartPopup.ShowDialogueWindowAsync(_lifetime)) onClearPressed();
}

void BindRestartQuestion(Scope::Builder& builder, ClearButton& clearButton, Popups::QuestionWindow& bin) {
  builder.RegisterInstance(clearButton);
  builder.RegisterInstance(bin);
  BindRestartPopup(builder, OfRun<RestartPopupConfiguration>());
  builder.Register<RestartQuestion>().AsSelf().As<ClearProgressService>();
}

}  // namespace App::PaintingScreen
