#pragma once
#include "Core/Maths.h"

namespace Toolkit {

enum class ScreenType { Tablet, Phone, LongPhone };

// Asks the screen and the main camera of the moment. Points are units of the world; pixels are units of an
// interface that is 1080 high, except where the screen's own are meant.
namespace ScreenUtils {

using Engine::Vec2, Engine::Vec3;

Vec2 ScreenSizeInPixels();
float ScreenWidthInPixels();
float ScreenHeightInPixels();

Vec2 ScreenSizeUI(float canvasHeight = 1080);
float ScreenWidthUI(float multiplier = 1, float canvasHeight = 1080);
float ScreenHeightUI(float multiplier = 1, float canvasHeight = 1080);
float ConstantValueUI(float multiplier);  // of the shorter side

// Of the world, for a camera at its origin.
Vec2 ScreenSize();
float ScreenWidth(float multiplier = 1);
float ScreenHeight(float multiplier = 1);
float ConstantValue(float multiplier);  // of the shorter side

// x and y from 0 to 1.
Vec3 GetScreenInWorldPoint(float x, float y);
Vec3 GetUIScreenPosition(float x, float y);

float PointsToPixels(float points);
Vec2 PointsToPixels(Vec2 value);
Vec3 PointsToPixels(Vec3 value);
float PixelsToPoints(float pixels);
Vec2 PixelsToPoint(Vec2 value);
Vec3 PixelsToPoint(Vec3 value);

// Of what a small finger has to hit: as usual, but never under 11 mm, as far as the screen has room.
float FingerSizeUI(float usual);

ScreenType GetScreenType();
bool IsTablet();
bool IsPhone();
bool IsLongPhone();
float GetLongPhonePaddingUI();
float GetLongPhonePadding();

constexpr float GetDistanceToPutOnMove() { return 0.5f; }
constexpr float GetDistanceToPutOnRelease() { return 1.4f; }

// By size in the hand rather than by shape alone; never LongPhone.
float DeviceDiagonalSizeInInches();
float GetAspectRatio();
ScreenType GetDeviceType();
bool IsThisPhone();

}  // namespace ScreenUtils
}  // namespace Toolkit
