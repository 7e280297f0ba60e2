#pragma once
#include <vector>

#include "Scene/Component.h"
#include "Toolkit/Variables/KitEvents.h"

namespace App::ForParents {

class GameEventListener;

// A signal between objects that don't know each other, shared by name like a Variable. The youngest listener
// hears it first.
class GameEvent : public Engine::Tracked {
 public:
  void Invoke();
  virtual void AddListener(GameEventListener& listener);
  virtual void RemoveListener(GameEventListener& listener);

 private:
  std::vector<GameEventListener*> _eventListeners;
};

// Listens while it is enabled.
class GameEventListener : public Engine::Component {
 public:
  Engine::Required<GameEvent> _event{*this, "_event"};
  Toolkit::CustomKitEvent _response;

  void OnEventInvoked() const { _response(); }

  void OnEnabled() override { _event->AddListener(*this); }
  void OnDisabled() override;
};

}  // namespace App::ForParents
