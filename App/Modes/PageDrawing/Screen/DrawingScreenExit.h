#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/Modes/PageDrawing/Content/DrawingContentService.h"
#include "App/Modes/PageDrawing/Screen/CharacterDrawing.h"
#include "App/PaintingScreen/Buttons/SideButtons.h"
#include "App/Popups/ExitPopupController.h"
#include "App/Popups/PopupsShowingService.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Tools/ToolDataHolder.h"

namespace App::PageDrawing {

using namespace Engine;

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

  Required<PaintingScreen::BackButton> backButton{*this, "backButton"};

  void ShowBackButton();

  void OnCreated() override;
  void OnDisabled() override { UnsubscribeFromBackBtnEvent(); }

 private:
  void HandleGuiBackButtonPressed();
  void OnBackBtnClick() { TryLoadModeMainSceneAsync(Lifetime()).Forget(); }
  void UnsubscribeFromBackBtnEvent();
  Task<> TryLoadModeMainSceneAsync(CancellationToken token);
  void Leave();
  Task<> ExitGameAsync();
  Task<> SaveAsync();
  Task<> UnloadAsync();

  Needs<App::BackButton::BackButtonService> _backButtonService{*this};
  Needs<SceneTransition::SceneTransitionService> _sceneLoaderService{*this};
  Needs<Popups::ExitPopupController> _exitPopupController{*this};
  Needs<Popups::PopupsShowingService> _popups{*this};
  Needs<ContentDelivery::ContentDeliveryService> _contentDeliveryService{*this};
  Needs<const PageDrawing::DrawingContentService> _drawingContentService{*this};
  Needs<ICharacterDrawing> _gameController{*this};
  Needs<IRecommendations> _recommendations{*this};
  Needs<Tools::ToolDataHolder> _toolDataHolder{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  bool _isSubscribed = false;
};

}  // namespace App::PageDrawing
