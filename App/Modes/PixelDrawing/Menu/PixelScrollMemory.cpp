#include "App/Modes/PixelDrawing/Menu/PixelScrollMemory.h"

#include "Storage/Preferences.h"

namespace App::PixelDrawing {
namespace {

constexpr const char* ScrollKey = "key_pos_scroll_pixel_art";

}  // namespace

void PixelScrollMemory::TryRestoreScrollPosition() {
  if (!std::exchange(_saveService.isExitedGameplay, false))
    return _row->Object().Get<ScrollAutoAnimator>().StartScrollAnimation();
  Preferences& preferences = Preferences::Current();
  if (!preferences.Has(ScrollKey)) return;
  UI::ForceLayout();
  _row->content->At({preferences.GetFloat(ScrollKey), _row->content->AnchoredPosition().y});
  preferences.Delete(ScrollKey);
}

void PixelScrollMemory::SaveScrollPosition(const UI::RectTransform&) {
  Preferences::Current().SetFloat(ScrollKey, _row->content->AnchoredPosition().x);
}

}  // namespace App::PixelDrawing
