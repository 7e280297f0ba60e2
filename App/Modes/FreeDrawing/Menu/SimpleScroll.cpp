#include "App/Modes/FreeDrawing/Menu/SimpleScroll.h"

#include <algorithm>

#include "Async/Waits.h"
#include "UI/Layout.h"

namespace App::FreeDrawing {

LastScrollPositionPP::LastScrollPositionPP(PPValues& values) : Vector2SavedPrefsValue("free_drawing", {}) {
  auto& cleared = values.RuntimeClearedSavedPrefs;
  if (std::ranges::find(cleared, SavedPrefsKey) != cleared.end()) return;
  cleared.push_back(SavedPrefsKey);
  ResetToDefaultValue();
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
