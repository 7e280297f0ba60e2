#pragma once
#include "Core/Maths.h"

namespace Workshop::ScreenMeasures {

using Engine::Vec2, Engine::Vec3;

// Points are units of the world, pixels those of the interface.

float ConstantValueUI(float multiplier);  // of the shorter side
float ConstantValue(float multiplier);    // of the shorter side

Vec3 GetUIScreenPosition(float x, float y);  // x and y from 0 to 1

float PointsToPixels(float points);
Vec2 PointsToPixels(Vec2 value);
Vec3 PointsToPixels(Vec3 value);
float PixelsToPoints(float pixels);
Vec2 PixelsToPoint(Vec2 value);
Vec3 PixelsToPoint(Vec3 value);

float GetLongPhonePaddingUI();
float GetLongPhonePadding();

constexpr float GetDistanceToPutOnMove() { return 0.5f; }
constexpr float GetDistanceToPutOnRelease() { return 1.4f; }

}  // namespace Workshop::ScreenMeasures
