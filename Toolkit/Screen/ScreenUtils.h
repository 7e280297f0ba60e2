#pragma once
#include "Core/Maths.h"

// Asks the screen and the main camera of the moment. The interface is 1080 units high.
namespace Toolkit::ScreenUtils {

using Engine::Vec2, Engine::Vec3;

Vec2 ScreenSizeInPixels();
float ScreenWidthInPixels();
float ScreenHeightInPixels();

Vec2 ScreenSizeUI(float canvasHeight = 1080);
float ScreenWidthUI(float multiplier = 1, float canvasHeight = 1080);
float ScreenHeightUI(float multiplier = 1, float canvasHeight = 1080);

// Of the world, for a camera at its origin.
Vec2 ScreenSize();
float ScreenHeight(float multiplier = 1);

// x and y from 0 to 1.
Vec3 GetScreenInWorldPoint(float x, float y);

// Of what a small finger has to hit: as usual, but never under 11 mm, as far as the screen has room.
float FingerSizeUI(float usual);

// The long side in short ones.
float GetAspectRatio();

}  // namespace Toolkit::ScreenUtils
