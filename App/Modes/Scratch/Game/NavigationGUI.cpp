#include "App/Modes/Scratch/Game/NavigationGUI.h"

#include "Scene/Layers.h"

namespace App::Scratch {

// A palm that rests on the button doesn't stop the finger that scratches.
void NavigationGUI::ShowScratchStageUI() {
  _isColoring = false;
  const CancellationToken token = _animationCts.Restart();
  _backButton->Object().SetLayer(Layer::IgnoreRaycast);
  _clearProgressService->HideClearButton();
  _undoService->HideAsync(token).Forget();
  _toolSwitchService->HideAllAsync(token).Forget();
}

void NavigationGUI::ShowColoringStageUI() {
  _isColoring = true;
  const CancellationToken token = _animationCts.Restart();
  _backButton->Object().SetLayer(Layer::UI);
  _toolSwitchService->ShowColoringAsync(token, Tools::PackType::Standard).Forget();
  ShowColoringButtonsAsync(token).Forget();
}

// When the child has just scratched the picture free, the mascot comes by first.
Task<> NavigationGUI::ShowColoringButtonsAsync(CancellationToken token) {
  if (!std::exchange(_progress->IsBrandBoostShowed, true)) co_await _mascot->ShowAnimationAsync();
  token.ThrowIfCancelled();
  _clearProgressService->ShowClearButton();
  co_await _undoService->ShowAsync(token);
}

void NavigationGUI::OnUpdate() {
  if (_isColoring) return PictureGameView::OnUpdate();
  _undoService->SetActive(false);
}

}  // namespace App::Scratch
