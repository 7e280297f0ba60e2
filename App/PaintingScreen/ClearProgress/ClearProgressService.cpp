#include "App/PaintingScreen/ClearProgress/ClearProgressService.h"

namespace App::PaintingScreen {

ClearProgressService::ClearProgressService(ClearButton& clearButton, Popups::QuestionWindow& popup)
    : _clearButton(clearButton), _popup(popup) {
  _clearButton.Init();
}

void ClearProgressService::Initialize() {
  _clearButton.onClick.Add(*this, &ClearProgressService::OpenPopup);
  _popup.closing.Add(*this, &ClearProgressService::TakeAnswer);
}

void ClearProgressService::TakeAnswer(Popups::Answer answer) {
  if (answer == Popups::Answer::Yes) onClearPressed();
}

void ClearProgressService::Dispose() {
  _clearButton.onClick.Remove(*this, &ClearProgressService::OpenPopup);
  _popup.closing.Remove(*this, &ClearProgressService::TakeAnswer);
}

void BindClearProgressService(Scope::Builder& builder, ClearButton& clearButton,
                              Popups::QuestionWindow& clearProgressPopup) {
  builder.RegisterInstance(clearButton);
  builder.RegisterInstance(clearProgressPopup);
  builder.Register<ClearProgressService>();
}

}  // namespace App::PaintingScreen
