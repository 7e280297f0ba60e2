#include "Workshop/Services/ScreenMeasures.h"

#include <algorithm>

#include "Toolkit/Screen/ScreenUtils.h"

namespace Workshop::ScreenMeasures {
namespace {

using namespace Engine;
using namespace Toolkit::ScreenUtils;

float PixelsPerPoint() { return ScreenSizeUI().y / ScreenSize().y; }

}  // namespace

float ConstantValueUI(float multiplier) {
  const Vec2 size = ScreenSizeUI() * multiplier;
  return std::min(size.x, size.y);
}

float ConstantValue(float multiplier) {
  const Vec2 size = ScreenSize() * multiplier;
  return std::min(size.x, size.y);
}

Vec3 GetUIScreenPosition(float x, float y) { return ScreenSizeInPixels() * Vec2{x, y}; }

float PointsToPixels(float points) { return points * PixelsPerPoint(); }
Vec2 PointsToPixels(Vec2 value) { return value * PixelsPerPoint(); }
Vec3 PointsToPixels(Vec3 value) { return value * PixelsPerPoint(); }
float PixelsToPoints(float pixels) { return pixels / PixelsPerPoint(); }
Vec2 PixelsToPoint(Vec2 value) { return value / PixelsPerPoint(); }
Vec3 PixelsToPoint(Vec3 value) {
  return {PixelsToPoints(value.x), PixelsToPoints(value.y), PixelsToPoints(value.z)};
}

float GetLongPhonePaddingUI() { return ScreenSizeUI().y * 0.08f; }
float GetLongPhonePadding() { return ScreenSize().y * 0.08f; }

}  // namespace Workshop::ScreenMeasures
