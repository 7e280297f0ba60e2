#include "Scene/Scenes.h"

#include <algorithm>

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

Task<> Scenes::Load(std::string name, LoadSceneMode mode) {
  if (!IsDefined(name)) throw Failure("there is no scene \"" + name + "\"");
  co_await Ask([=, this] {
    const bool joins = mode == LoadSceneMode::Additive && root_;
    joins ? Add(name) : Change(name);
  });
}

Task<> Scenes::Unload(std::string name) {
  return Ask([=, this] { Remove(name); });
}

Task<> Scenes::Ask(std::function<void()> change) {
  const Request request{std::move(change), {}};
  requests_.push_back(request);
  return request.end.GetTask();
}

void Scenes::ChangeIfAsked() {
  const auto requests = std::exchange(requests_, {});
  for (const Request& request : requests) {
    try {
      request.change();
    } catch (...) {
      request.end.TrySetFailure(std::current_exception());
      continue;
    }
    request.end.TrySetResult();
  }
}

void Scenes::Change(const std::string& name) {
  UnloadAll();
  activeName_ = name;
  root_ = MakeTracked<SceneObject>(name);
  try {
    root_->Fill(builders_.at(name));
  } catch (...) {
    UnloadAll();
    throw;
  }
  loaded(name);
}

void Scenes::Add(const std::string& name) {
  const auto scene = added_.emplace_back(MakeTracked<SceneObject>(name));
  try {
    scene->Fill(builders_.at(name));
  } catch (...) {
    std::erase(added_, scene);
    scene->DestroyNow();
    throw;
  }
}

void Scenes::Remove(const std::string& name) {
  const auto found = std::ranges::find(added_, name, &SceneObject::Name);
  if (found == added_.end()) throw Failure("no scene \"" + name + "\" was added");
  const auto scene = *found;
  added_.erase(found);
  scene->DestroyNow();
}

void Scenes::UnloadAll() {
  if (!root_) return;
  unloading(activeName_);
  for (const auto& scene : std::exchange(added_, {})) scene->DestroyNow();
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

std::vector<std::shared_ptr<SceneObject>> Scenes::Roots() const {
  std::vector<std::shared_ptr<SceneObject>> roots{persistent_, root_};
  roots.insert(roots.end(), added_.begin(), added_.end());
  std::erase(roots, nullptr);
  return roots;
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
  for (const auto& root : Roots())
    if (SceneObject* found = search(search, *root)) return found;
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
  UnloadAll();
  if (const auto persistent = std::move(persistent_)) persistent->DestroyNow();
  if (const auto scope = std::move(appScope_)) scope->Dispose();
  FrameLoop::Current().CancelWaits();
}

}  // namespace Engine
