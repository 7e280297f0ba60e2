#pragma once
#include "App/Game/Buttons/ButtonAnimation.h"
#include "App/Sounds/CommonSounds.h"

namespace App::CanvasModes {

using namespace Engine;

// The bin at the left edge.
class ClearButton : public Game::LeftButton {
 public:
  Event<> OnClick;

  void Inject(Sounds::CommonSounds& commonSounds) { _commonSounds = &commonSounds; }
  void Init();

  void Show(bool withAnimation) override;
  void Hide(bool withAnimation) override;

 private:
  void HandleClick();

  Sounds::CommonSounds* _commonSounds = nullptr;
  bool _isVisible = false;
};

}  // namespace App::CanvasModes
