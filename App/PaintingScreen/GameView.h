#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/PaintingScreen/Buttons/SideButtons.h"
#include "App/Popups/PopupCanvasProvider.h"
#include "App/Sounds/CommonSounds.h"

namespace App::PaintingScreen {

using namespace Engine;

// What every game shows: the way back, and its questions.
class GameView : public Component, public Popups::IPopupCanvasProvider {
 public:
  Event<> OnBackBtnClick;

  Required<UI::Canvas> popupCanvas{*this, "popupCanvas"};
  Required<BackButton> _backButton{*this, "_backButton"};

  UI::Canvas& PopupCanvas() const override { return *popupCanvas; }

  void OnCreated() override {
    _backButton->Object().Get<UI::Button>().OnClick(*this, &GameView::HandleBackClick);
  }
  void OnStart() override { _backButton->Show(true); }

 protected:
  Needs<Sounds::CommonSounds> _commonSounds{*this};

  virtual void TellBackClick() { _analyticsSender->SendButtonEvent("btn_back"); }

 private:
  void HandleBackClick() {
    TellBackClick();
    _commonSounds->PlaySound_BackTap();
    OnBackBtnClick();
  }

  Needs<Analytics::AnalyticsSender> _analyticsSender{*this};
};

}  // namespace App::PaintingScreen
