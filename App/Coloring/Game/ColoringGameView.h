#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/CanvasModes/ClearProgress/ClearProgressService.h"
#include "App/Coloring/Picture/ColoringPicture.h"
#include "App/Game/Buttons/SideButtons.h"
#include "App/Game/Buttons/UndoButton.h"
#include "App/Popups/PopupCanvasProvider.h"
#include "Assets/TemplateReference.h"

namespace App::Coloring {

// The open picture and the buttons around it.
class ColoringGameView : public Component, public Popups::IPopupCanvasProvider {
 public:
  Event<> OnBackBtnClick, OnUndoBtnClick, OnClearProgressClick;

  Required<UI::Canvas> popupCanvas{*this, "popupCanvas"};
  Required<Game::UndoButton> _undoButton{*this, "_undoButton"};
  Required<Game::BackButton> _backButton{*this, "_backButton"};
  Required<SceneObject> _cardParent{*this, "_cardParent"};  // where the picture is placed

  void Inject(Game::UndoButtonService& undoService, CanvasModes::ClearProgressService& clearProgressService,
              Sounds::CommonSounds& commonSounds, Analytics::AnalyticsSender& analyticsSender);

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

  Game::UndoButtonService* _undoService = nullptr;
  CanvasModes::ClearProgressService* _clearProgressService = nullptr;
  Sounds::CommonSounds* _commonSounds = nullptr;
  Analytics::AnalyticsSender* _analyticsSender = nullptr;
  Ref<SceneObject> _cardInstance;
};

}  // namespace App::Coloring
