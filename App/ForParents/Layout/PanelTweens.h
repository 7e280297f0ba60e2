#pragma once
#include "Scene/SceneObject.h"

// Panels that come and go.
namespace App::ForParents::PanelTweens {

void ShowWithSlide(Engine::SceneObject& item);  // from the left, unless it is docked on the right
void HideWithSlide(Engine::SceneObject& item);

}  // namespace App::ForParents::PanelTweens
