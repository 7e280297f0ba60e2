#pragma once
#include "App/PaintingScreen/GameView.h"
#include "App/PaintingScreen/RestartPopup.h"

namespace App::ColorByNumber {

using namespace Engine;

// The buttons around the picture: the way back, and, when it is finished, the one to begin it anew.
class ColorByNumberGameView : public PaintingScreen::GameView {
 public:
  Event<> onReplayClick;

  Required<PaintingScreen::RestartButton> restartButton{*this, "restartButton"};

  void OnCreated() override;

  void ShowReplayButton() { restartButton->Show(true); }
  void HideReplayButton() { restartButton->Hide(true); }

 private:
  void HandleReplayClick() { onReplayClick(); }
};

}  // namespace App::ColorByNumber
