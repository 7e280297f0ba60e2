#pragma once
#include <vector>

#include "Scene/Component.h"
#include "Toolkit/Variables/SettingsAsset.h"

namespace Toolkit {

class GameEventListener;

// A signal between objects that don't know each other. The youngest listener hears it first.
class GameEvent : public SettingsAsset {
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
  CustomKitEvent _response;

  void OnEventInvoked() const { _response(); }

  void OnEnabled() override { _event->AddListener(*this); }
  void OnDisabled() override;
};

}  // namespace Toolkit
