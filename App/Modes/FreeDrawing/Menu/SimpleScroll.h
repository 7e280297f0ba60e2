#pragma once
#include "App/Menus/ScrollPositionSaverService.h"
#include "App/Preferences/PPValues.h"

namespace App::FreeDrawing {

using namespace Engine;

// Where the sheets were scrolled to. It is noted all the time, so also when the child leaves by the back
// button, and forgotten when the app starts anew.
class SimpleScroll : public Tracked, public Menus::IScrollPositionSaverService, public IAsyncStartable {
 public:
  SimpleScroll(Ref<UI::ScrollRect> scrollRect, PPValues& values);

  void AppendToSavePositionKey(const std::string&) override {}
  void TryRestoreScrollPosition() override;
  void SaveScrollPosition(const UI::RectTransform&) override { SavePosition(); }
  Task<> StartAsync(CancellationToken scopeLifetime) override;

 private:
  void SavePosition();

  Ref<UI::ScrollRect> _scrollRect;
  Vector2SavedPrefsValue _lastPosition{"free_drawing", {}};
};

}  // namespace App::FreeDrawing
