#include "Workshop/Behaviours/SafeAreas.h"

#include <algorithm>
#include <cstdio>

#include "Core/Log.h"
#include "Graphics/Screen.h"

namespace Workshop {
namespace {

struct Saved {
  Rect area{0, 0, 0, 0};
};

void LogNumbers(const char* form, double a, double b = 0, double c = 0, double d = 0) {
  char text[200];
  std::snprintf(text, sizeof(text), form, a, b, c, d);
  Log::Info(text);
}

float InsetBeyond(float inset, float designed) { return inset > designed ? inset - designed : 0; }

}  // namespace

Rect SafeAreaDataInstance::SafeArea() { return OfRun<Saved>().area; }

void SafeAreaDataInstance::SaveAreaData() {
  OfRun<Saved>().area = Screen::Current().SafeArea();
  Log::Info("SafeAreaDataInstance");
}

void SafeArea::ApplySafeArea() {
  const Vec2 screen = Screen::Current().Size();
  const Rect safe = Screen::Current().SafeArea();
  const float x = std::clamp(safe.x + safeAreaOffset.x, 0.0f, screen.x);
  const float y = std::clamp(safe.y + safeAreaOffset.y, 0.0f, screen.y);
  const float width = std::clamp(safe.width - 2 * safeAreaOffset.x, 0.0f, screen.x - x);
  const float height = std::clamp(safe.height - 2 * safeAreaOffset.y, 0.0f, screen.y - y);
  Vec2 min{x / screen.x, y / screen.y}, max{(x + width) / screen.x, (y + height) / screen.y};
  if (fillsHeight) min.y = 0, max.y = 1;
  UI::RectOf(Object()).Anchors(min, max);
}

void SmartSafeArea::TrySetLeftSafeArea() {
  const Vec2 screen = Screen::Current().Size();
  const Rect safe = SafeAreaDataInstance::SafeArea();
  const float left = InsetBeyond(safe.x, defaultOffsetLeft);
  const float right = InsetBeyond(screen.x - safe.width - safe.x, defaultOffsetRight);
  const Vec2 min{left / screen.x, 0}, max{1 - right / screen.x, 1};
  UI::RectOf(Object()).Anchors(min, max);
  LogNumbers("ScreenSize: %gx%g", screen.x, screen.y);
  LogNumbers("SafeArea: (x:%.2f, y:%.2f, width:%.2f, height:%.2f)", safe.x, safe.y, safe.width, safe.height);
  LogNumbers("Set X Anchors: %g (%.2f, %.2f)", min.x, max.x, max.y);
}

}  // namespace Workshop
