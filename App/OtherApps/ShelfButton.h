#pragma once
#include "App/OtherApps/ShelfItemInfo.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Sounds/CommonSounds.h"
#include "UI/UI.h"

namespace App::OtherApps {

using namespace Engine;

// The button in a menu's corner that leads to the shelf. It waits below the screen's edge until there is
// something to show, then slides in with the icon of the app that is next in turn.
class ShelfButton : public Component {
 public:
  Required<UI::Button> button{*this, "button"};
  Required<UI::Image> image{*this, "image"};
  Required<UI::Image> badge{*this, "badge"};

  void TryShowShelf() { CheckForShelf().Forget(); }
  void HideShelf();

  void OnCreated() override;
  void OnStart() override { TryShowShelf(); }

 private:
  static constexpr double DelayBeforeShow = 0.5;
  static constexpr float SlideTime = 0.5f;

  Task<> CheckForShelf();
  Task<> WaitUntilLoaded();
  Task<> ShowShelf(ShelfItem app);
  void OnShelfButtonPressed();

  Needs<SceneTransition::SceneTransitionService> _sceneLoader{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  bool _isShowRequested = false;
  std::string _shelfBundleId = "none";
};

ShelfButton& AddShelfButton(UI::Canvas& screen);

}  // namespace App::OtherApps
