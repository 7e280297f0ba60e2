#include "App/Menus/ScrollPositionSaverService.h"

#include <map>

#include "Core/Log.h"
#include "Core/Run.h"
#include "UI/Layout.h"

namespace App::Menus {
namespace {

struct SavedPositions {
  std::map<std::string, float> byKey;
};
std::map<std::string, float>& SavedPositionSessionOnly() { return OfRun<SavedPositions>().byKey; }

void LogPosition(const char* action, float position, const std::string& key) {
  Log::Info("ScrollPosition: " + std::string(action) + " position " + std::to_string(position) + ", key " +
            key);
}

float FocusAlong(float point, float length, float viewLength, float current) {
  if (viewLength >= length) return current;
  return Clamp01((point - viewLength / 2) / (length - viewLength));
}

}  // namespace

void ScrollPositionSaverService::TryRestoreScrollPosition() {
  const auto saved = SavedPositionSessionOnly().find(Key());
  if (saved == SavedPositionSessionOnly().end()) return;
  LogPosition("load", saved->second, Key());
  UI::ForceLayout();
  _scrollRect->SetNormalizedPosition({saved->second, 0});
}

void ScrollPositionSaverService::SaveScrollPosition(const UI::RectTransform& transformToFocus) {
  UI::ForceLayout();
  const float position =
      ScrollViewFunctions::CalculateFocusedScrollPosition(*_scrollRect, transformToFocus).x;
  LogPosition("save", position, Key());
  SavedPositionSessionOnly()[Key()] = position;
}

Vec2 ScrollViewFunctions::CalculateFocusedScrollPosition(const UI::ScrollRect& scrollView,
                                                         const UI::RectTransform& item) {
  const UI::RectTransform& content = *scrollView.content;
  const Vec2 center = content.Place().LocalPoint(item.Place().WorldPoint(item.Area().Center()));
  return CalculateFocusedScrollPosition(scrollView, center + content.Size() * content.Pivot());
}

Vec2 ScrollViewFunctions::CalculateFocusedScrollPosition(const UI::ScrollRect& scrollView, Vec2 focusPoint) {
  const Vec2 scale = scrollView.content->Place().LocalScale();
  const Vec2 size = scrollView.content->Size() * scale, view = scrollView.viewport->Size();
  const Vec2 point = focusPoint * scale;
  Vec2 position = scrollView.NormalizedPosition();
  if (scrollView.isHorizontal) position.x = FocusAlong(point.x, size.x, view.x, position.x);
  if (scrollView.isVertical) position.y = FocusAlong(point.y, size.y, view.y, position.y);
  return position;
}

}  // namespace App::Menus
