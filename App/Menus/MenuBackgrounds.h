#pragma once
#include "App/SceneTransition/BackgroundSetter.h"

namespace App::Menus {

using namespace Engine;

// The templates "MenuDefault" and "MenuSeasonal".
void DefineMenuBackgrounds();

// Puts the menus' background behind everything else, the festive one in its season.
SceneObject& AddMenuBackground(SceneObject& scene);

}  // namespace App::Menus
