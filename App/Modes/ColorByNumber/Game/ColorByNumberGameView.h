#pragma once
#include "App/PaintingScreen/GameView.h"
#include "App/PaintingScreen/RestartPopup.h"

namespace App::ColorByNumber {

using namespace Engine;

// The buttons around the picture: the way back, and, when it is finished, the one to begin it anew.
class ColorByNumberGameView : public PaintingScreen::GameView {
 public:
  Event<> OnReplayClick;

  Required<PaintingScreen::RestartButton> _restartButton{*this, "_restartButton"};

  void OnCreated() override;

  void ShowReplayButton() { _restartButton->Show(true); }
  void HideReplayButton() { _restartButton->Hide(true); }

 private:
  void HandleReplayClick() { OnReplayClick(); }
};

}  // namespace App::ColorByNumber
