#pragma once
#include "App/PaintingScreen/Buttons/SlidingButton.h"
#include "App/Popups/ExitPopupController.h"

namespace App::PaintingScreen {

using namespace Engine;

struct RestartPopupConfiguration : Popups::ExitPopupConfiguration {
  RestartPopupConfiguration() { templateReference = "RestartPopup"; }
};

// The picture as it would begin anew, and as it is now.
struct RestartPopupViewData {
  Shared<Sprite> acceptIcon, declineIcon;
};

// Implemented by each mode that asks this question.
class IRestartPopupImagesProvider {
 public:
  virtual ~IRestartPopupImagesProvider() = default;
  virtual Task<RestartPopupViewData> GetViewData() = 0;
};

// Asks whether to begin the picture anew: the child chooses between two pictures.
class RestartPopupController : public Popups::ExitPopupController {
 public:
  RestartPopupController(const RestartPopupConfiguration& configuration,
                         const Popups::IPopupCanvasProvider& canvasProvider)
      : ExitPopupController(configuration, canvasProvider) {}

 protected:
  Task<> PrepareAsync(SceneObject& popup) override;
};

class RestartButton : public PaintingScreen::RightButton {
 public:
  void Init() { Object().Get<UI::Button>().OnClick(*this, &RestartButton::PlaySound); }

  void Show(bool withAnimation) override {
    if (!std::exchange(_isVisible, true)) RightButton::Show(withAnimation);
  }
  void Hide(bool withAnimation) override {
    if (std::exchange(_isVisible, false)) RightButton::Hide(withAnimation);
  }

 private:
  void PlaySound() { _commonSounds->PlaySound_BackTap(); }

  Needs<Sounds::CommonSounds> _commonSounds{*this};
  bool _isVisible = false;
};

// For a mode's scope, which also needs its IRestartPopupImagesProvider and an IPopupCanvasProvider.
void BindRestartPopup(Scope::Builder& builder, RestartPopupConfiguration& configuration);

void DefineRestartPopup();

}  // namespace App::PaintingScreen
