#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/ForParents/Content/ContentUpdate.h"
#include "App/ForParents/Layout/MenuAdjuster.h"
#include "App/ForParents/Widgets/Preloader.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "Audio/SoundEvent.h"

namespace App::ForParents {

// Runs the parents' area:
// 1. While the loading screen is still up, the screen takes the area's own orientation and the pages get
//    what is stored.
// 2. The menu shows one page at a time; the pages' server may bring new content meanwhile.
// 3. The way back leads to the menu of modes, in the orientation that the screen had before.
class ForParentsController : public Component {
 public:
  Required<MenuAdjuster> menu{*this, "menu"};
  Required<Preloader> preloader{*this, "preloader"};

  void AddPage(MenuItemAdjuster& item, SceneObject& page);
  void ShowPage(MenuItemAdjuster& item);
  void OnBackButtonClick();

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  Task<> Open();
  Task<> UpdateContent();

  Needs<SceneTransition::SceneTransitionService> _sceneLoader{*this};
  Needs<BackButton::BackButtonService> _backButtonService{*this};
  Needs<ForParentsSettings> _settings{*this};
  Needs<ContentUpdate> _contentUpdate{*this};
  Ref<MenuItemAdjuster> _activeItem;
  SoundEvent _clickSound{"Sounds/Click"};
};

}  // namespace App::ForParents
