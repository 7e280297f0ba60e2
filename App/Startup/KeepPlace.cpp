#include "App/Startup/KeepPlace.h"

#include "App/Menus/CardsGallery/PlaceToReturn.h"
#include "App/PaintingScreen/GameController.h"
#include "Scene/Scenes.h"

namespace App::Startup {

// The gallery of characters opens only from the worlds' menu.
void KeepPlace() {
  using Menus::PlaceToReturn::Keep;
  const std::string scene = Engine::Scenes::Current().ActiveName();
  if (Game::GameModes::Current().WithMenu(scene)) return Keep(scene, "");
  const auto* game = Engine::Scenes::Current().FindComponent<PaintingScreen::GameController>();
  if (!game) return;
  const std::string menu = Game::ChosenMode::Current().Mode().menu;
  Keep(menu, game->SceneBefore() == menu ? game->PictureName() : "");
}

}  // namespace App::Startup
