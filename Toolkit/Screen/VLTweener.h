#pragma once
#include <vector>

#include "Motion/Ease.h"
#include "Scene/SceneObject.h"

// Panels that come and go.
namespace Toolkit::VLTweener {

void ShowWithScale(Engine::SceneObject& item);
void HideWithScale(Engine::SceneObject& item);
void ShowWithSlide(Engine::SceneObject& item);  // from the left
void HideWithSlide(Engine::SceneObject& item);

// Pairs change places, so many times, each time other ones.
void ShuffleAnimation(std::vector<Engine::Ref<Engine::SceneObject>> items, int count, float duration,
                      const Engine::EaseFunction& ease);

}  // namespace Toolkit::VLTweener
