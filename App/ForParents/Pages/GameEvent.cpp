#include "App/ForParents/Pages/GameEvent.h"

#include <algorithm>

namespace App::ForParents {

void GameEvent::AddListener(GameEventListener& listener) {
  if (std::find(_eventListeners.begin(), _eventListeners.end(), &listener) == _eventListeners.end())
    _eventListeners.push_back(&listener);
}

void GameEvent::RemoveListener(GameEventListener& listener) { std::erase(_eventListeners, &listener); }

// A response may remove any listeners.
void GameEvent::Invoke() {
  for (std::size_t i = _eventListeners.size(); i > 0; i = std::min(i - 1, _eventListeners.size()))
    _eventListeners[i - 1]->OnEventInvoked();
}

void GameEventListener::OnDisabled() {
  if (event) event->RemoveListener(*this);
}

}  // namespace App::ForParents
