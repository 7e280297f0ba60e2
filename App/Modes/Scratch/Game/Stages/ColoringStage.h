#pragma once
#include "App/Modes/Scratch/Game/NavigationGUI.h"
#include "App/Modes/Scratch/Game/ScratchProgressService.h"
#include "App/Modes/Scratch/Game/Stages/IGameStage.h"
#include "App/Painting/Effects/ParticlesPlayer.h"
#include "App/PaintingScreen/PageFlip/PageFlipAnimator.h"
#include "App/PaintingScreen/Picture/LayerSelection.h"

namespace App::Scratch {

class ColoringStage : public Tracked, public IGameStage {
 public:
  Event<> OnCleared;

  ColoringStage(NavigationGUI& navigationGUI, PaintingScreen::LayerSelection& layerSelection,
                Painting::ParticlesPlayer& releaseParticles, ScratchProgressService& progress,
                PaintingScreen::IClearProgressAnimator& clearProgressAnimator)
      : _navigationGUI(navigationGUI),
        _layerSelection(layerSelection),
        _releaseParticles(releaseParticles),
        _progress(progress),
        _clearProgressAnimator(clearProgressAnimator) {}

  void OnEnter() override;
  void OnExit() override;
  void ClearProgress() override;

 private:
  NavigationGUI& _navigationGUI;
  PaintingScreen::LayerSelection& _layerSelection;
  Painting::ParticlesPlayer& _releaseParticles;
  ScratchProgressService& _progress;
  PaintingScreen::IClearProgressAnimator& _clearProgressAnimator;
};

}  // namespace App::Scratch
