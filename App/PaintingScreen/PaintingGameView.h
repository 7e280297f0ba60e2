#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/PaintingScreen/Buttons/SideButtons.h"
#include "App/PaintingScreen/Buttons/UndoButton.h"
#include "App/PaintingScreen/ClearProgress/ClearProgressService.h"
#include "App/Popups/PopupCanvasProvider.h"

namespace App::PaintingScreen {

using namespace Engine;

// The buttons around a canvas. Modes that show more derive from it.
class PaintingGameView : public Component, public Popups::IPopupCanvasProvider {
 public:
  Event<> OnBackBtnClick, OnUndoBtnClick, OnClearProgressClick;

  Required<UI::Canvas> popupCanvas{*this, "popupCanvas"};
  Required<UndoButton> _undoButton{*this, "_undoButton"};
  Required<BackButton> _backButton{*this, "_backButton"};

  UI::Canvas& PopupCanvas() const override { return *popupCanvas; }

  void OnCreated() override;
  void OnStart() override;
  void OnUpdate() override;

 protected:
  Needs<UndoButtonService> _undoService{*this};
  Needs<ClearProgressService> _clearProgressService{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<Analytics::AnalyticsSender> _analyticsSender{*this};

  virtual void TellBackClick() { _analyticsSender->SendButtonEvent("btn_back"); }

 private:
  void HandleBackClick();
  void HandleUndoClick() { OnUndoBtnClick(); }
  void HandleClearClick() { OnClearProgressClick(); }
};

}  // namespace App::PaintingScreen
