/*
 * Remembers the tapped card and where the list stood then, to tell later whether the child moved
 * on.
 */
#include "App/Modes/PageDrawing/Menus/Gallery/DrawingSceneAutoLoadService.h"

namespace App::PageDrawing {

void DrawingSceneAutoLoadService::SetLastClickedItem(CharacterCardView& card) {
  _lastClickedCardView = card;
  _scrolledSinceLastClick = false;
  _lastScrollPosition = ScrollPosition();
}

bool DrawingSceneAutoLoadService::LastClickedItemVisible() const {
  if (!_lastClickedCardView) return false;
  return _scroll->viewport->Contains(UI::RectOf(_lastClickedCardView->Object()).WorldBounds().Center());
}

void DrawingSceneAutoLoadService::NoteScrolling(Vec2) {
  // Measured from the tap, not from the last event; scrolling back doesn't clear the mark, only
  // the next tap does.
  if (std::abs(ScrollPosition() - _lastScrollPosition) > ScrollThreshold) _scrolledSinceLastClick = true;
}

}  // namespace App::PageDrawing
