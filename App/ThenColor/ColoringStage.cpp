#include "App/ThenColor/ColoringStage.h"

namespace App::ThenColor {

void ColoringStage::OnEnter() {
  _releaseParticles.SubscribeToReleaseEvent();
  _layerSelection.SetEnabled(true);
  _layerSelection.UpdateMask(_view.GetBackgroundMask());
  _view.ShowColoringStageUI();
}

void ColoringStage::OnExit() {
  _releaseParticles.UnsubscribeFromReleaseEvent();
  _layerSelection.SetEnabled(false);
}

Task<> ColoringStage::StartOverAsync() {
  _clearProgressAnimator.SetProgressSnapshot(
      PaintingScreen::FullScreenSnapshotService::GetSnapshot(*_releaseParticles.camera));
  _progress.ClearProgress();
  onCleared();
  co_await _clearProgressAnimator.ClearProgressAsync();
  onUncovered();
}

}  // namespace App::ThenColor
