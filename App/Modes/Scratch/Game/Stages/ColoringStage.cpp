#include "App/Modes/Scratch/Game/Stages/ColoringStage.h"

namespace App::Scratch {

void ColoringStage::OnEnter() {
  _releaseParticles.SubscriptToReleaseEvent();
  _layerSelection.SetEnabled(true);
  _layerSelection.UpdateMask(_navigationGUI.GetBackgroundMask());
  _navigationGUI.ShowColoringStageUI();
}

void ColoringStage::OnExit() {
  _releaseParticles.UnsubscribeFromReleaseEvent();
  _layerSelection.SetEnabled(false);
}

void ColoringStage::ClearProgress() {
  _clearProgressAnimator.SetProgressSnapshot(PaintingScreen::PhotographScreen(*_releaseParticles.camera));
  _progress.ClearProgress();
  OnCleared();
  _clearProgressAnimator.ClearProgressAsync().Forget();
}

}  // namespace App::Scratch
