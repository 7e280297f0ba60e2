#pragma once
#include "App/Modes/PageDrawing/Menus/Gallery/GalleryScene.h"
#include "App/Modes/PageDrawing/Menus/Worlds/MainMenuScene.h"

namespace App::PageDrawing {

// The way to a character: the scenes "MainMenu" and "Gallery".
inline void DefineWorldMenus() {
  DefineMainMenu();
  DefineGallery();
}

}  // namespace App::PageDrawing
