#include "Scene/Scenes.h"

#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Scene/ComponentUpdates.h"

namespace Engine {

Scenes& Scenes::Current() { return OfRun<Scenes>(); }

Scenes::Scenes() {
  ComponentUpdates::Current();
  FrameLoop::Current().At(Phase::Ticks).Add(*this, &Scenes::Tick);
  FrameLoop::Current().At(Phase::SceneChange).Add(*this, &Scenes::ChangeIfAsked);
}

Scenes::~Scenes() { Close(); }

Task<> Scenes::Load(std::string name) {
  if (!IsDefined(name)) throw Failure("there is no scene \"" + name + "\"");
  const Request request{std::move(name), {}};
  requests_.push_back(request);
  co_await request.end.GetTask();
}

void Scenes::ChangeIfAsked() {
  const auto requests = std::exchange(requests_, {});
  for (const Request& request : requests) {
    try {
      Change(request.name);
    } catch (...) {
      request.end.TrySetFailure(std::current_exception());
      continue;
    }
    request.end.TrySetResult();
  }
}

void Scenes::Change(const std::string& name) {
  Unload();
  activeName_ = name;
  root_ = MakeTracked<SceneObject>(name);
  try {
    root_->Fill(builders_.at(name));
  } catch (...) {
    Unload();
    throw;
  }
  Loaded(name);
}

void Scenes::Unload() {
  if (!root_) return;
  Unloading(activeName_);
  const auto root = std::move(root_);
  root->DestroyNow();
  activeName_.clear();
}

SceneObject& Scenes::Root() {
  if (!root_) throw Failure("no scene is active");
  return *root_;
}

SceneObject& Scenes::Persistent() {
  if (!persistent_) {
    persistent_ = MakeTracked<SceneObject>("Persistent");
    persistent_->Fill(nullptr);
  }
  return *persistent_;
}

SceneObject* Scenes::Find(std::string_view name) {
  const auto search = [&](const auto& self, const SceneObject& object) -> SceneObject* {
    for (const auto& child : object.Children()) {
      if (!child->IsActive() || !child->IsAlive()) continue;
      if (child->Name() == name) return child.get();
      if (SceneObject* found = self(self, *child)) return found;
    }
    return nullptr;
  };
  for (const auto& root : {persistent_, root_})
    if (SceneObject* found = root ? search(search, *root) : nullptr) return found;
  return nullptr;
}

void Scenes::SetAppScope(std::shared_ptr<Scope> scope) {
  appScope_ = std::move(scope);
  KeepTicking(*appScope_);
}

void Scenes::Tick() {
  for (std::size_t i = 0; i < scopes_.size(); ++i)
    if (const Ref<Scope> scope = scopes_[i]; scope && !scope->IsDisposed()) scope->Tick();
  std::erase_if(scopes_, [](const Ref<Scope>& scope) { return !scope || scope->IsDisposed(); });
}

void Scenes::Close() {
  Unload();
  if (const auto persistent = std::move(persistent_)) persistent->DestroyNow();
  if (const auto scope = std::move(appScope_)) scope->Dispose();
  FrameLoop::Current().CancelWaits();
}

}  // namespace Engine
