#include "App/Modes/Characters/Characters.h"

#include "App/Modes/Characters/Content/ChosenCharacter.h"
#include "App/Modes/Characters/Content/TracingProgress.h"
#include "App/Modes/Characters/Game/CharacterGameplay.h"
#include "App/Modes/Characters/Menus/Gallery/GalleryScene.h"
#include "App/Modes/Characters/Menus/Worlds/WorldsMenuScene.h"

namespace App::Characters {

namespace {

void DefineCharacters() {
  DefineWorldsMenu();
  DefineGallery();
  DefineCharacterGameplay();
}

void RegisterCharacterServices(Engine::Scope::Builder& builder) {
  builder.Register<ChosenCharacter>();
  builder.Register<TracingProgress>();
}

}  // namespace

// No .saves and no .statistics: this mode has several stages, and saves and reports them in its own way.
Game::GameMode Describe() {
  return {
      .id = "DoodleSheets",
      .menu = "MainMenu",
      .state = Game::State::Drawing,
      .cardSound = "Sounds/ModeDrawingColoring",
      .define = DefineCharacters,
      .registerServices = RegisterCharacterServices,
  };
}

}  // namespace App::Characters
