#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Painting/Progress/IChosenPicture.h"
#include "App/PaintingScreen/Buttons/SideButtons.h"
#include "App/PaintingScreen/MascotVisit/MascotVisitController.h"
#include "App/Popups/ExitPopupController.h"
#include "App/Sounds/CommonSounds.h"
#include "Scene/Scenes.h"

namespace App::PaintingScreen {

using namespace Engine;

// What every game shows: the way back, and its questions.
class GameView : public Component, public Popups::IPopupCanvasProvider {
 public:
  Event<> onBackButtonClick;

  Required<UI::Canvas> popupCanvas{*this, "popupCanvas"};
  Required<BackButton> backButton{*this, "backButton"};

  UI::Canvas& PopupCanvas() const override { return *popupCanvas; }

  void OnCreated() override {
    backButton->Object().Get<UI::Button>().OnClick(*this, &GameView::HandleBackClick);
  }
  void OnStart() override { backButton->Show(true); }

 protected:
  Needs<Sounds::CommonSounds> _commonSounds{*this};

  virtual void TellBackClick() { _analyticsSender->SendButtonEvent("btn_back"); }

 private:
  void HandleBackClick() {
    TellBackClick();
    _commonSounds->PlaySound_BackTap();
    onBackButtonClick();
  }

  Needs<Analytics::AnalyticsSender> _analyticsSender{*this};
};

// The back button, above what the screen has so far, and a canvas for the questions above everything.
void AddWayBack(UI::Canvas& screen, GameView& view);

// For the game's scope: its view with the questions and the mascot's visits, and the mode's picture.
template <class Chosen, class View>
void RegisterGameView(Scope::Builder& builder, View& view) {
  builder.RegisterInstance(view).AsSelf().template As<GameView, Popups::IPopupCanvasProvider>();
  builder.Register<Popups::ExitPopupController>();
  builder.Register<MascotVisitController>();
  auto& picture = Scenes::Current().AppScope()->Resolve<Chosen>();
  builder.RegisterInstance<Painting::IChosenPicture>(picture);
}

}  // namespace App::PaintingScreen
