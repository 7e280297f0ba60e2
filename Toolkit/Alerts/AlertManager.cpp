#include "Toolkit/Alerts/AlertManager.h"

#include "Core/Failure.h"
#include "Toolkit/Alerts/DeviceAlertAdapter.h"

namespace Toolkit {

AlertManager::AlertManager() : alertFactory([] { return std::make_shared<DeviceAlertAdapter>(); }) {}

void AlertManager::Show(const Alert& alert) {
  _queue.push_back(alert);
  ShowNext();
}

void AlertManager::ShowNext() {
  if (_currentAdapter || _queue.empty()) return;
  const Alert alert = std::move(_queue.front());
  _queue.pop_front();
  const auto adapter = alert.adapter ? alert.adapter : alertFactory ? alertFactory() : nullptr;
  if (!adapter) throw Engine::Failure("nothing can show the alert \"" + alert.title.value_or("") + "\"");
  _currentAdapter = adapter;
  adapter->SetOnDismiss([this, number = ++_current] { EndCurrent(number); });
  adapter->Show(alert);
}

// An adapter that tells of its end twice must not end the next alert.
void AlertManager::EndCurrent(int number) {
  if (number != _current || !_currentAdapter) return;
  const auto ended = std::move(_currentAdapter);
  ShowNext();
}

}  // namespace Toolkit
