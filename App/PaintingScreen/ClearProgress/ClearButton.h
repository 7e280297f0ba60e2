#pragma once
#include "App/PaintingScreen/Buttons/SlidingButton.h"
#include "App/Sounds/CommonSounds.h"

namespace App::PaintingScreen {

using namespace Engine;

// The bin at the left edge.
class ClearButton : public PaintingScreen::LeftButton {
 public:
  Event<> onClick;

  void Init();

  void Show(bool withAnimation) override;
  void Hide(bool withAnimation) override;

 private:
  void HandleClick();

  Needs<Sounds::CommonSounds> _commonSounds{*this};
  bool _isVisible = false;
};

}  // namespace App::PaintingScreen
