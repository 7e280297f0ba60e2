#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Modes/Coloring/Picture/ColoringPicture.h"
#include "App/PaintingScreen/Buttons/SideButtons.h"
#include "App/PaintingScreen/Buttons/UndoButton.h"
#include "App/PaintingScreen/ClearProgress/ClearProgressService.h"
#include "App/Popups/PopupCanvasProvider.h"
#include "Assets/TemplateReference.h"

namespace App::Coloring {

// The open picture and the buttons around it.
class ColoringGameView : public Component, public Popups::IPopupCanvasProvider {
 public:
  Event<> OnBackBtnClick, OnUndoBtnClick, OnClearProgressClick;

  Required<UI::Canvas> popupCanvas{*this, "popupCanvas"};
  Required<PaintingScreen::UndoButton> _undoButton{*this, "_undoButton"};
  Required<PaintingScreen::BackButton> _backButton{*this, "_backButton"};
  Required<SceneObject> _cardParent{*this, "_cardParent"};  // where the picture is placed

  UI::Canvas& PopupCanvas() const override { return *popupCanvas; }

  // With all of its layers.
  Task<> SpawnCardView(TemplateReference cardTemplate, CancellationToken token);
  SceneObject& GetBackgroundMask() const;
  // From then on the lines are part of what a snapshot of the paint shows.
  void PrepareStrokeToSnapshot(SceneObject& paintablesContainer) const;

  void OnCreated() override;
  void OnStart() override;
  void OnUpdate() override;

 private:
  void HandleBackClick();
  void HandleUndoClick() { OnUndoBtnClick(); }
  void HandleClearClick() { OnClearProgressClick(); }

  Needs<PaintingScreen::UndoButtonService> _undoService{*this};
  Needs<PaintingScreen::ClearProgressService> _clearProgressService{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<Analytics::AnalyticsSender> _analyticsSender{*this};
  Ref<SceneObject> _cardInstance;
};

}  // namespace App::Coloring
