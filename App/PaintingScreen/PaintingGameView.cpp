#include "App/PaintingScreen/PaintingGameView.h"

#include "Painting/PaintingState.h"

namespace App::PaintingScreen {

void PaintingGameView::OnCreated() {
  GameView::OnCreated();
  undoButton->onClick.Add(*this, &PaintingGameView::HandleUndoClick);
  _clearProgressService->onClearPressed.Add(*this, &PaintingGameView::HandleClearClick);
}

void PaintingGameView::OnStart() {
  GameView::OnStart();
  _undoService->ShowAsync(Lifetime()).Forget();
  _clearProgressService->ShowClearButton();
}

void PaintingGameView::OnUpdate() { _undoService->SetActive(PaintingState::Current().CanUndo()); }

}  // namespace App::PaintingScreen
