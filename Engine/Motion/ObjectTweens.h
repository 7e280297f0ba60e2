#pragma once
#include <vector>

#include "Motion/Tween.h"
#include "Scene/SceneObject.h"

namespace Engine {

// Tweens of an object's place; their target is the object.
Tween MoveTo(SceneObject& object, Vec2 world, float seconds);
Tween MoveLocalTo(SceneObject& object, Vec2 local, float seconds);
Tween MoveLocalXTo(SceneObject& object, float x, float seconds);
Tween MoveLocalYTo(SceneObject& object, float y, float seconds);
Tween ScaleTo(SceneObject& object, Vec2 scale, float seconds);
Tween ScaleTo(SceneObject& object, float scale, float seconds);
Tween RotateTo(SceneObject& object, float localDegrees, float seconds);  // the shortest way
Tween RotateBy(SceneObject& object, float degrees, float seconds);       // may be beyond 360
// A smooth line through the points; looking ahead turns the object along it.
Tween MoveAlong(SceneObject& object, std::vector<Vec2> worldPoints, float seconds, bool lookAhead = false);

// Swings around the present value and comes back to it.
Tween PunchScale(SceneObject& object, Vec2 strength, float seconds, int vibrato = 10, float elasticity = 1);
Tween PunchPosition(SceneObject& object, Vec2 strength, float seconds, int vibrato = 10,
                    float elasticity = 1);
// Random swings that fade out, unless told otherwise, and end where they began.
Tween ShakePosition(SceneObject& object, Vec2 strength, float seconds, int vibrato = 10, bool fadeOut = true);
Tween ShakeRotation(SceneObject& object, float degrees, float seconds, int vibrato = 10, bool fadeOut = true);

// Calls back after so much game time, unless the target's life ends before.
Tween CallLater(const Tracked& target, float seconds, std::function<void()> callback);

}  // namespace Engine
