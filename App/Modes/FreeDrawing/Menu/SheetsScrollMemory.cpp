#include "App/Modes/FreeDrawing/Menu/SheetsScrollMemory.h"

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

LastScrollPosition::LastScrollPosition() {
  if (!std::exchange(OfRun<LastRunsPosition>().isForgotten, true)) Value({});
}

Vec2 LastScrollPosition::Value() const {
  return {Preferences::Current().GetFloat(XKey), Preferences::Current().GetFloat(YKey)};
}

void LastScrollPosition::Value(Vec2 position) {
  Preferences::Current().SetFloat(XKey, position.x);
  Preferences::Current().SetFloat(YKey, position.y);
}

void SheetsScrollMemory::TryRestoreScrollPosition() {
  const Vec2 saved = _lastPosition.Value();
  if (saved == Vec2()) return;
  UI::ForceLayout();
  _scrollRect->content->At({saved.x, _scrollRect->content->AnchoredPosition().y});
}

Task<> SheetsScrollMemory::StartAsync(CancellationToken scopeLifetime) {
  while (true) {
    co_await Delay(0.2, scopeLifetime);
    SavePosition();
  }
}

void SheetsScrollMemory::SavePosition() {
  const Vec2 position = _scrollRect->content->AnchoredPosition();
  if (position != _lastPosition.Value()) _lastPosition.Value(position);
}

}  // namespace App::FreeDrawing
