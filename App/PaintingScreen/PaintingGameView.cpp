#include "App/PaintingScreen/PaintingGameView.h"

#include "Painting/PaintingState.h"

namespace App::PaintingScreen {

void PaintingGameView::OnCreated() {
  _backButton->Object().Get<UI::Button>().OnClick(*this, &PaintingGameView::HandleBackClick);
  _undoButton->OnClick.Add(*this, &PaintingGameView::HandleUndoClick);
  _clearProgressService->OnClearPressed.Add(*this, &PaintingGameView::HandleClearClick);
}

void PaintingGameView::OnStart() {
  _undoService->ShowAsync(Lifetime()).Forget();
  _clearProgressService->ShowClearButton();
  _backButton->Show(true);
}

void PaintingGameView::OnUpdate() { _undoService->SetActive(PaintingState::Current().CanUndo()); }

void PaintingGameView::HandleBackClick() {
  TellBackClick();
  _commonSounds->PlaySound_BackTap();
  OnBackBtnClick();
}

}  // namespace App::PaintingScreen
