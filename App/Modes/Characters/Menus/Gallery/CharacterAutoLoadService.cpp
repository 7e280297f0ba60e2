#include "App/Modes/Characters/Menus/Gallery/CharacterAutoLoadService.h"

namespace App::Characters {

void CharacterAutoLoadService::SetLastClickedItem(CharacterCardView& card) {
  _lastClickedCardView = card;
  _scrolledSinceLastClick = false;
  _lastScrollPosition = ScrollPosition();
}

bool CharacterAutoLoadService::LastClickedItemVisible() const {
  if (!_lastClickedCardView) return false;
  return _scroll->viewport->Contains(UI::RectOf(_lastClickedCardView->Object()).WorldBounds().Center());
}

void CharacterAutoLoadService::NoteScrolling(Vec2) {
  if (std::abs(ScrollPosition() - _lastScrollPosition) > ScrollThreshold) _scrolledSinceLastClick = true;
}

}  // namespace App::Characters
