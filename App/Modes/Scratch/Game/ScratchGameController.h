#pragma once
#include "App/Modes/Scratch/Game/Stages/GameStagesStateMachine.h"
#include "App/PaintingScreen/ClearProgress/RestartQuestion.h"
#include "App/PaintingScreen/PaintingGameController.h"

namespace App::Scratch {

// A picture under a cover: see GameStagesStateMachine. One that was free before opens with its paint and asks
// whether to begin anew.
class ScratchGameController : public PaintingScreen::PaintingGameController {
 public:
  static constexpr double DelayBeforeRestartPopupOnStart = 0.5;

  bool WithLogicalConclusion() const override { return true; }
  Task<> HandleGameLoopAsync(CancellationToken token) override;
  void ClearProgress() override { _stages->ClearProgress(); }

  bool IsUserDrawing() const override;
  void OnCreated() override { _checker->OnCardScratched.Add(*this, &ScratchGameController::CompleteGame); }

 protected:
  // What is scratched away so far isn't kept.
  bool AsksBeforeLeaving() const override { return _stages->IsScratching(); }
  std::string MenuScene() const override { return "ScratchMenu"; }
  std::string AnalyticsName() const override { return _contentService->Data().AnalyticsName(); }
  bool StartsWhenPlayable() const override { return true; }
  void SendStart() override { _analyticsSender->SendStartColoringGameEvent(AnalyticsName()); }
  void SendStop() override { _analyticsSender->SendStopColoringGameEvent(_contentService->FileName()); }
  Task<> ShowPictureAsync(CancellationToken token) override;

 private:
  Task<> SuggestRestartAsync(CancellationToken token);

  Needs<ScratchContentService> _contentService{*this};
  Needs<NavigationGUI> _navigationGUI{*this};
  Needs<ScratchStageContext> _cover{*this};
  Needs<ScratchStageProgressChecker> _checker{*this};
  Needs<ScratchParticles> _particles{*this};
  Needs<GameStagesStateMachine> _stages{*this};
  Needs<ScratchProgressService> _scratchProgress{*this};
  Needs<PaintingScreen::BrandBoostController> _mascot{*this};
  Needs<PaintingScreen::RestartQuestion> _restartQuestion{*this};
  Needs<SystemCapability::SystemCapabilitiesService> _capabilities{*this};
};

}  // namespace App::Scratch
