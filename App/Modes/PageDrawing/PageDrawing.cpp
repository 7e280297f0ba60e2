/*
 * Describes the drawing mode to the app. Describe only fills in a record with names and two
 * functions; scenes are defined and services registered when the holder of the record calls those.
 */
#include "App/Modes/PageDrawing/PageDrawing.h"

#include "App/Modes/PageDrawing/Content/DrawingContentService.h"
#include "App/Modes/PageDrawing/Content/DrawingProgressService.h"
#include "App/Modes/PageDrawing/Game/CharacterGameplay.h"
#include "App/Modes/PageDrawing/Menus/Gallery/GalleryScene.h"
#include "App/Modes/PageDrawing/Menus/Worlds/WorldsMenuScene.h"

namespace App::PageDrawing {

namespace {

void DefinePageDrawing() {
  DefineWorldsMenu();
  DefineGallery();
  DefineCharacterGameplay();
}

void RegisterPageDrawingServices(Engine::Scope::Builder& builder) {
  builder.Register<DrawingContentService>();
  builder.Register<DrawingProgressService>();
}

}  // namespace

// It has several stages, and its statistics are its own.
Game::GameMode Describe() {
  // The menu's name has to be that of the scene which DefineWorldsMenu defines.
  return {
      .id = "DoodleSheets",
      .menu = "MainMenu",
      .state = Game::State::Drawing,
      .cardSound = "Sounds/ModeDrawingColoring",
      .Define = DefinePageDrawing,
      .RegisterServices = RegisterPageDrawingServices,
  };
}

}  // namespace App::PageDrawing
