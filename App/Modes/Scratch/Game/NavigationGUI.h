#pragma once
#include "App/Modes/Scratch/Game/ScratchProgressService.h"
#include "App/PaintingScreen/BrandBoost/BrandBoostController.h"
#include "App/Tools/Shelf/ToolSwitchService.h"

namespace App::Scratch {

using namespace Engine;

// The buttons of both stages: scratching needs only the way back, colouring needs all.
class NavigationGUI : public PaintingScreen::PictureGameView {
 public:
  void ShowScratchStageUI();
  void ShowColoringStageUI();

  void OnStart() override { _backButton->Show(true); }
  void OnUpdate() override;
  void OnDisabled() override { _animationCts.Cancel(); }  // the mascot's visit ends with the scene, too

  void TellBackClick() override {}  // here, the statistics don't count it

 private:
  Task<> ShowColoringButtonsAsync(CancellationToken token);

  Needs<Tools::ToolSwitchService> _toolSwitchService{*this};
  Needs<ScratchProgressService> _progress{*this};
  Needs<PaintingScreen::BrandBoostController> _mascot{*this};
  CancellationSource _animationCts;
  bool _isColoring = false;
};

}  // namespace App::Scratch
