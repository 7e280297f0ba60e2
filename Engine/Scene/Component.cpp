#include "Scene/Component.h"

#include "Core/Failure.h"
#include "Core/Log.h"
#include "Scene/ComponentUpdates.h"
#include "Scene/SceneObject.h"

namespace Engine {

Transform& Component::Place() const { return object_->Place(); }

void Component::SetEnabled(bool enabled) {
  enabled_ = enabled;
  Refresh();
}

void Component::Call(void (Component::*hook)()) {
  try {
    (this->*hook)();
  } catch (...) {
    Log::Exception(std::current_exception(), object_->Path());
  }
}

void Component::CheckRequired() const {
  for (const RequiredField* field : required_)
    if (!field->IsSet()) throw Failure(object_->Path() + ": " + field->Name() + " is not set");
}

void Component::Create() {
  if (created_) return;
  created_ = true;
  CheckRequired();
  Call(&Component::OnCreated);
}

void Component::FindServices(Scope& scope) {
  if (std::exchange(hasServices_, true)) return;
  Uses(scope.Memory());
  for (Need* need : needs_) need->Find(scope);
}

void Component::Refresh() {
  const auto pin = Memory();
  const bool shouldRun = IsAlive() && created_ && enabled_ && object_->IsActive();
  if (shouldRun == running_) return;
  running_ = shouldRun;
  if (running_) {
    Call(&Component::OnEnabled);
    if (running_) ComponentUpdates::Current().Add(*this);
  } else {
    ComponentUpdates::Current().Remove(*this);
    Call(&Component::OnDisabled);
  }
}

void Component::Destroy() {
  EndLife();
  ComponentUpdates::Current().DisposeLater(*this);
}

void Component::End() {
  EndLife();
  Refresh();
  lifetime_.Cancel();
  if (created_) Call(&Component::OnDestroyed);
  created_ = false;
}

}  // namespace Engine
