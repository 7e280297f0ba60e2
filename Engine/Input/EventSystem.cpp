#include "Input/EventSystem.h"

#include <algorithm>

#include "Async/FrameLoop.h"
#include "Core/Finally.h"
#include "Core/Run.h"
#include "Graphics/Screen.h"
#include "Input/Raycaster.h"
#include "Input/Send.h"
#include "Input/StandardInputModule.h"
#include "Scene/AppEvents.h"

namespace Engine {
namespace {

struct EventSystems {
  std::vector<EventSystem*> enabled;
};

}  // namespace

EventSystem* EventSystem::Current() {
  const auto& enabled = OfRun<EventSystems>().enabled;
  return enabled.empty() ? nullptr : enabled.front();
}

void EventSystem::OnCreated() {
  AppEvents::Current().focusChanged.Add(*this, &EventSystem::FollowFocus);
  if (!Object().GetComponent<InputModule>()) Object().AddComponent<StandardInputModule>();
}

void EventSystem::OnEnabled() {
  OfRun<EventSystems>().enabled.push_back(this);
  FrameLoop::Current().At(Phase::Events).Add(*this, &EventSystem::Process);
}

void EventSystem::OnDisabled() {
  FrameLoop::Current().At(Phase::Events).Remove(*this, &EventSystem::Process);
  std::erase(OfRun<EventSystems>().enabled, this);
  Activate(nullptr);
}

float EventSystem::DragThreshold() const { return Screen::Current().OnGlass(dragThreshold); }

void EventSystem::Process() {
  if (Current() != this) return;
  std::vector<InputModule*> modules;
  for (const auto& component : Object().Components())
    if (auto* module = RunningAs<InputModule>(*component)) modules.push_back(module);
  for (InputModule* module : modules) module->BeginFrame();
  for (InputModule* module : modules) module->UpdateModule();
  ChooseModule(modules);
  if (module_) module_->Process();
}

void EventSystem::ChooseModule(const std::vector<InputModule*>& modules) {
  const auto wanted = std::ranges::find_if(modules, &InputModule::ShouldActivateModule);
  if (wanted != modules.end()) return Activate(*wanted);
  const bool isStillThere = std::ranges::find(modules, module_.Get()) != modules.end();
  if (!isStillThere) Activate(modules.empty() ? nullptr : modules.front());
}

void EventSystem::Activate(InputModule* module) {
  if (module_.Get() == module) return;
  if (module_) module_->DeactivateModule();
  module_ = module;
  if (module_) module_->ActivateModule();
}

void EventSystem::RaycastAll(Vec2 screenPosition, std::vector<RaycastHit>& hits) const {
  hits.clear();
  for (Raycaster* raycaster : Raycasters::Current().active) raycaster->Raycast(screenPosition, hits);
  std::ranges::sort(hits, &RaycastHit::IsBefore);
}

void EventSystem::Select(SceneObject* object) {
  if (isSelecting_ || selected_.Get() == object) return;
  isSelecting_ = true;
  const Finally done([this] { isSelecting_ = false; });
  EventData event;
  Send(selected_, &IDeselectHandler::OnDeselect, event);
  selected_ = object;
  Send(selected_, &ISelectHandler::OnSelect, event);
}

}  // namespace Engine
