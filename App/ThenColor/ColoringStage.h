#pragma once
#include "App/Painting/Effects/ParticlesPlayer.h"
#include "App/PaintingScreen/PageFlip/PageFlipAnimator.h"
#include "App/PaintingScreen/Picture/LayerSelection.h"
#include "App/ThenColor/IGameStage.h"
#include "App/ThenColor/ThenColorProgress.h"
#include "App/ThenColor/ThenColorView.h"

namespace App::ThenColor {

class ColoringStage : public Tracked, public IGameStage {
 public:
  Event<> onCleared, onUncovered;

  ColoringStage(ThenColorView& view, PaintingScreen::LayerSelection& layerSelection,
                Painting::ParticlesPlayer& releaseParticles, ThenColorProgress& progress,
                PaintingScreen::IClearProgressAnimator& clearProgressAnimator)
      : _view(view),
        _layerSelection(layerSelection),
        _releaseParticles(releaseParticles),
        _progress(progress),
        _clearProgressAnimator(clearProgressAnimator) {}

  void OnEnter() override;
  void OnExit() override;
  void ClearProgress() override { StartOverAsync().Forget(); }

 private:
  Task<> StartOverAsync();

  ThenColorView& _view;
  PaintingScreen::LayerSelection& _layerSelection;
  Painting::ParticlesPlayer& _releaseParticles;
  ThenColorProgress& _progress;
  PaintingScreen::IClearProgressAnimator& _clearProgressAnimator;
};

}  // namespace App::ThenColor
