#pragma once
#include <string>

#include "Async/Task.h"
#include "Scene/SceneObject.h"
#include "Skeleton/SkeletonPlayer.h"

namespace App::Game {

using namespace Engine;

// Plays an animation and ends with it: as cancelled when another one takes its place, when the character
// goes or when the token was cancelled by then.
Task<> PlayAnimationAsync(SkeletonPlayer& skeletonAnimation, std::string state, CancellationToken token,
                          int trackID = 0, bool loop = false);

// Around everything visible from the object down. What is called "RawIcon" doesn't count, unless it is the
// first.
Rect GetBounds(const SceneObject& object);

}  // namespace App::Game
