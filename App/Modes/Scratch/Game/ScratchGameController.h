#pragma once
#include "App/Modes/Scratch/Content/ScratchCards.h"
#include "App/Modes/Scratch/Game/ScratchStage.h"
#include "App/SystemCapabilities/SystemCapabilitiesService.h"
#include "App/ThenColor/ThenColorGameController.h"

namespace App::Scratch {

// A picture under a cover. What the finger takes away stays away; when the character is free, the rest of the
// cover breaks up.
class ScratchGameController : public ThenColor::ThenColorGameController {
 public:
  bool IsUserDrawing() const override;
  void OnCreated() override { _checker->onCardScratched.Add(*this, &ScratchGameController::CompleteGame); }

 protected:
  void SendStop() override { _analyticsSender->SendStop("coloring", _chosen->FileName()); }
  Task<> ShowPictureAsync(CancellationToken token) override;
  Task<> SaveOnLeaving() override;

 private:
  Needs<ChosenScratch> _chosen{*this};
  Needs<Painting::SavedCanvas> _canvas{*this};
  Needs<ScratchStageContext> _cover{*this};
  Needs<ScratchStageProgressChecker> _checker{*this};
  Needs<ScratchParticlesService> _particles{*this};
  Needs<SystemCapability::SystemCapabilitiesService> _capabilities{*this};
};

}  // namespace App::Scratch
