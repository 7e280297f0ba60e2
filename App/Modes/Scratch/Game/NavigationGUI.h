#pragma once
#include "App/PaintingScreen/Picture/PictureGameView.h"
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

  void TellBackClick() override {}  // here, the statistics don't count it

 private:
  Needs<Tools::ToolSwitchService> _toolSwitchService{*this};
  CancellationSource _animationCts;
  bool _isColoring = false;
};

}  // namespace App::Scratch
