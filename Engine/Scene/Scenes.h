#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "Async/Task.h"
#include "Core/Event.h"
#include "Scene/SceneObject.h"

namespace Engine {

// The run's scenes. One is active; objects under Persistent() outlive every change.
//
// A change of scene, at the end of a frame, never inside its caller:
// 1. Unloading is raised while the old name is still the active one.
// 2. The old scene is disabled, its scope disposed of, its objects destroyed.
// 3. The new scene's builder runs and the scene is activated (see SceneObject).
// 4. Loaded is raised; whoever awaits the load goes on. Entry points and components start next frame.
class Scenes : public Tracked {
 public:
  Scenes();
  ~Scenes() override;
  static Scenes& Current();

  void Define(std::string name, SceneObject::Builder builder) {
    builders_[std::move(name)] = std::move(builder);
  }
  bool IsDefined(const std::string& name) const { return builders_.contains(name); }

  // Fails with the scene's name when there is none or its builder fails; then no scene is active.
  Task<> Load(std::string name);
  const std::string& ActiveName() const { return activeName_; }

  SceneObject& Root();  // the active scene's
  SceneObject& Persistent();
  void KeepAcrossScenes(SceneObject& object) { object.SetParent(Persistent()); }

  // Among active objects, persistent ones too.
  SceneObject* Find(std::string_view name);
  template <class T>
  T* FindComponent();

  // Services that live as long as the run; every other scope is below it.
  void SetAppScope(std::shared_ptr<Scope> scope);
  Scope* AppScope() const { return appScope_.get(); }
  void KeepTicking(Scope& scope) { scopes_.push_back(scope); }

  // Destroys everything, the persistent objects last.
  void Close();

  Event<const std::string&> Unloading;
  Event<const std::string&> Loaded;

 private:
  struct Request {
    std::string name;
    CompletionSource<> end;
  };
  void Tick();
  void ChangeIfAsked();
  void Change(const std::string& name);
  void Unload();

  std::map<std::string, SceneObject::Builder> builders_;
  std::vector<Request> requests_;
  std::string activeName_;
  std::shared_ptr<SceneObject> root_;
  std::shared_ptr<SceneObject> persistent_;
  std::shared_ptr<Scope> appScope_;
  std::vector<Ref<Scope>> scopes_;
};

template <class T>
T* Scenes::FindComponent() {
  for (const auto& root : {persistent_, root_}) {
    if (!root) continue;
    const auto found = root->GetComponentsInChildren<T>();
    if (!found.empty()) return found.front();
  }
  return nullptr;
}

}  // namespace Engine
