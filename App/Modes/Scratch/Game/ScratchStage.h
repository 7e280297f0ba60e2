#pragma once
#include "App/Modes/Scratch/Game/Cover/CanvasColorSetter.h"
#include "App/Modes/Scratch/Game/Cover/ScratchParticlesService.h"
#include "App/Modes/Scratch/Game/Cover/ScratchStageProgressChecker.h"
#include "App/Modes/Scratch/Game/ScratchGameView.h"
#include "App/Modes/Scratch/Game/ScratchProgressService.h"
#include "App/ThenColor/IGameStage.h"
#include "App/Tools/Brushes/ToolsSwitcher.h"

namespace App::Scratch {

class ScratchStage : public Tracked, public ThenColor::FirstStage, public IInitializable {
 public:
  ScratchStage(ScratchGameView& scratchGameView, ScratchStageContext& context,
               ScratchStageProgressChecker& checker, ScratchParticlesService& particles,
               CanvasColorSetter& colorSetter, ScratchProgressService& progress,
               Tools::ToolDataHolder& toolDataHolder, Tools::ToolsSwitcher& toolsSwitcher,
               CancellationToken lifetime)
      : _scratchGameView(scratchGameView),
        _context(context),
        _checker(checker),
        _particles(particles),
        _colorSetter(colorSetter),
        _progress(progress),
        _toolDataHolder(toolDataHolder),
        _toolsSwitcher(toolsSwitcher),
        _lifetime(std::move(lifetime)) {}

  void Initialize() override { _checker.onCardScratched.Add(*this, &ScratchStage::HandleScratchComplete); }
  void OnEnter() override;
  void OnExit() override { _checker.SetEnabled(false); }
  void ClearProgress() override { LayCover(); }

 private:
  void LayCover();
  void HandleScratchComplete() { CompleteAsync().Forget(); }
  Task<> CompleteAsync();

  ScratchGameView& _scratchGameView;
  ScratchStageContext& _context;
  ScratchStageProgressChecker& _checker;
  ScratchParticlesService& _particles;
  CanvasColorSetter& _colorSetter;
  ScratchProgressService& _progress;
  Tools::ToolDataHolder& _toolDataHolder;
  Tools::ToolsSwitcher& _toolsSwitcher;
  CancellationToken _lifetime;
};

}  // namespace App::Scratch
