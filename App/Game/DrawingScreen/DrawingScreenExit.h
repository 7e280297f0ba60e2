#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/Game/Buttons/SideButtons.h"
#include "App/Game/DrawingScreen/CharacterDrawing.h"
#include "App/PageDrawing/DrawingContentService.h"
#include "App/Popups/ExitPopupController.h"
#include "App/Popups/PopupsShowingService.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Tools/ToolDataHolder.h"

namespace App::Game {

// The way out of a character's picture.
//
// 1. The back button or the back key. While the picture isn't finished, the child is asked.
// 2. From then on neither does anything; the loading screen comes.
// 3. The picture is saved and its content unloaded; the scene before opens. When saving fails, the child is
//    told and still gets out.
class DrawingScreenExit : public Component {
 public:
  Event<> OnBackButtonClicked;  // leaving begins
  Event<> OnReturnToMenu;       // the picture is saved

  Required<BackButton> backButton{*this, "backButton"};

  void Inject(App::BackButton::BackButtonService& backButtonService,
              SceneTransition::SceneTransitionService& sceneLoaderService,
              Popups::ExitPopupController& exitPopupController, Popups::PopupsShowingService& popups,
              ContentDelivery::ContentDeliveryService& contentDeliveryService,
              const PageDrawing::DrawingContentService& drawingContentService,
              ICharacterDrawing& gameController, IRecommendations& recommendations,
              Tools::ToolDataHolder& toolDataHolder, Sounds::CommonSounds& commonSounds);

  void ShowBackButton();

  void OnCreated() override;
  void OnDisabled() override { UnsubscribeFromBackBtnEvent(); }

 private:
  void HandleGuiBackButtonPressed();
  void OnBackBtnClick() { TryLoadModeMainSceneAsync(Lifetime()).Forget(); }
  void UnsubscribeFromBackBtnEvent();
  Task<> TryLoadModeMainSceneAsync(CancellationToken token);
  Task<bool> WantsToLeave(CancellationToken token);
  void Leave();
  Task<> ExitGameAsync();
  Task<> SaveAsync();
  Task<> UnloadAsync();

  App::BackButton::BackButtonService* _backButtonService = nullptr;
  SceneTransition::SceneTransitionService* _sceneLoaderService = nullptr;
  Popups::ExitPopupController* _exitPopupController = nullptr;
  Popups::PopupsShowingService* popups_ = nullptr;
  ContentDelivery::ContentDeliveryService* _contentDeliveryService = nullptr;
  const PageDrawing::DrawingContentService* _drawingContentService = nullptr;
  ICharacterDrawing* _gameController = nullptr;
  Tools::ToolDataHolder* _toolDataHolder = nullptr;
  Sounds::CommonSounds* _commonSounds = nullptr;
  bool isAsking_ = false;
  bool isSubscribed_ = false;
};

}  // namespace App::Game
