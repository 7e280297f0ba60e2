#pragma once
#include <vector>

#include "Motion/Ease.h"
#include "Scene/SceneObject.h"

namespace Workshop {

void ShowWithScale(Engine::SceneObject& item);
void HideWithScale(Engine::SceneObject& item);

// Pairs change places, so many times, each time other ones.
void ShuffleAnimation(std::vector<Engine::Ref<Engine::SceneObject>> items, int count, float duration,
                      const Engine::EaseFunction& ease);

}  // namespace Workshop
