#pragma once
#include <vector>

#include "Core/Event.h"
#include "Scene/Component.h"

namespace App::ForParents {

class GameEventListener;

// A signal between objects that don't know each other: they get it from SettingsAssets, by its name. The
// listener that was added last hears it first.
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
  Engine::Required<GameEvent> event{*this, "event"};
  Engine::Event<> response;

  void OnEventInvoked() const { response(); }

  void OnEnabled() override { event->AddListener(*this); }
  void OnDisabled() override;
};

}  // namespace App::ForParents
