#include "Toolkit/Alerts/AlertManager.h"

#include "Core/Failure.h"
#include "Toolkit/Alerts/AlertAndroidAdapter.h"

namespace Toolkit {

AlertManager::AlertManager() : AlertFactory([] { return std::make_shared<AlertAndroidAdapter>(); }) {}

void AlertManager::Show(const Alert& alert) {
  queue_.push_back(alert);
  ShowNext();
}

void AlertManager::ShowNext() {
  if (currentAdapter_ || queue_.empty()) return;
  const Alert alert = std::move(queue_.front());
  queue_.pop_front();
  const auto adapter = alert.Adapter ? alert.Adapter : AlertFactory ? AlertFactory() : nullptr;
  if (!adapter) throw Engine::Failure("nothing can show the alert \"" + alert.Title.value_or("") + "\"");
  currentAdapter_ = adapter;
  adapter->SetOnDismiss([this, number = ++current_] { EndCurrent(number); });
  adapter->Show(alert);
}

// An adapter that tells of its end twice must not end the next alert.
void AlertManager::EndCurrent(int number) {
  if (number != current_ || !currentAdapter_) return;
  const auto ended = std::move(currentAdapter_);
  ShowNext();
}

}  // namespace Toolkit
