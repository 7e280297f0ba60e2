#pragma once
#include <filesystem>
#include <functional>

#include "App/Sounds/CommonSounds.h"
#include "UI/UI.h"

namespace App::Characters {

using namespace Engine;

// Asks whether to go on with the saved picture or to begin it again.
class ChooseDrawingSavePopup : public Component {
 public:
  using Callback = std::function<void()>;

  Required<UI::Image> popupBg{*this, "popupBg"}, savedIcon{*this, "savedIcon"};
  Required<UI::Button> resetButton{*this, "resetButton"}, continueButton{*this, "continueButton"};
  Required<UI::Button> closeButton{*this, "closeButton"};
  Ref<UI::Button> closeButtonBg;  // as large as the background
  Shared<Sprite> spriteColoring;

  // Any of the callbacks may be missing.
  void Show(Callback onReset, Callback onContinue, Callback onHide, bool isColoring);
  void Hide();

  void OnCreated() override;

 private:
  void HandleReset() { Answer(_onReset); }
  void HandleContinue() { Answer(_onContinue); }
  void HandleClose() { Answer(_onHide); }
  void Answer(Callback callback);

  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Callback _onReset, _onContinue, _onHide;
};

// Hidden until it is shown.
ChooseDrawingSavePopup& AddChooseDrawingSavePopup(UI::Parent parent);

}  // namespace App::Characters
