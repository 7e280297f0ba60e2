#include "App/Modes/FreeDrawing/Menu/SimpleScroll.h"

#include <utility>

#include "Async/Waits.h"
#include "Core/Run.h"
#include "Storage/Preferences.h"
#include "UI/Layout.h"

namespace App::FreeDrawing {
namespace {

constexpr const char *XKey = "Scroll free_drawing PositionX", *YKey = "Scroll free_drawing PositionY";

struct LastRunsPosition {
  bool isForgotten = false;
};

}  // namespace

LastScrollPositionPP::LastScrollPositionPP() {
  if (!std::exchange(OfRun<LastRunsPosition>().isForgotten, true)) Value({});
}

Vec2 LastScrollPositionPP::Value() const {
  return {Preferences::Current().GetFloat(XKey), Preferences::Current().GetFloat(YKey)};
}

void LastScrollPositionPP::Value(Vec2 position) {
  Preferences::Current().SetFloat(XKey, position.x);
  Preferences::Current().SetFloat(YKey, position.y);
}

void SimpleScroll::TryRestoreScrollPosition() {
  const Vec2 saved = _lastPosition.Value();
  if (saved == Vec2()) return;
  UI::ForceLayout();
  _scrollRect->content->At({saved.x, _scrollRect->content->AnchoredPosition().y});
}

Task<> SimpleScroll::StartAsync(CancellationToken scopeLifetime) {
  while (true) {
    co_await Delay(0.2, scopeLifetime);
    SavePosition();
  }
}

void SimpleScroll::SavePosition() {
  const Vec2 position = _scrollRect->content->AnchoredPosition();
  if (position != _lastPosition.Value()) _lastPosition.Value(position);
}

}  // namespace App::FreeDrawing
