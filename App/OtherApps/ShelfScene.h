#pragma once
#include "App/OtherApps/ShelfList.h"
#include "App/SceneTransition/SceneTransitionService.h"

namespace App::OtherApps {

// The shelf: the app that is next in turn on a banner, below it the others that the device doesn't have.
// The first tap of a visit that leads out of the app has to pass the parents' gate.
class ShelfScene : public ShelfList {
 public:
  void OnCreated() override;
  void OnStart() override;

 protected:
  virtual void Leave() { _sceneLoader->LoadScene("ModeMenu").Forget(); }

 private:
  void LoadAllShelfItems();
  void OnItemClick(bool canOpenApp, const ShelfItem& app);
  static void OpenApp(bool canOpenApp, const ShelfItemInfo& app);
  void OnClosePressed();

  Needs<SceneTransition::SceneTransitionService> _sceneLoader{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  bool _isFirstClick = true;
};

// The scene "ShelfScene_DS".
void DefineShelfScene();

}  // namespace App::OtherApps
