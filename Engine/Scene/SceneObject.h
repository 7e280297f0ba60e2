#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "Core/Ref.h"
#include "Injection/Scope.h"
#include "Scene/Component.h"
#include "Scene/Transform.h"

namespace Engine {

enum class Keep { Local, World };

// A named node of a scene with its parts. Its parent owns it.
//
// A screen or template is a function that fills an object: AddChild("ExitPopup", BuildExitPopup).
// 1. The function runs while the object is inactive: it adds children and components and sets their fields.
// 2. Scopes are built, from the outside in; components get the services that they need.
// 3. The object is activated, unless the function made it inactive: components are created and enabled,
//    parents first.
// All of this ends inside the call. But if the parent is inactive, as it is during its own step 1, steps 2
// and 3 wait until it is activated.
class SceneObject : public Tracked {
 public:
  using Builder = std::function<void(SceneObject&)>;
  using Services = std::function<void(Scope::Builder&)>;

  explicit SceneObject(std::string name) : name_(std::move(name)) {}

  const std::string& Name() const { return name_; }
  void SetName(std::string name) { name_ = std::move(name); }
  std::string Path() const;  // names from the scene's root on, for messages
  Transform& Place() { return place_; }
  const Transform& Place() const { return place_; }
  int Layer() const { return layer_; }
  void SetLayer(int layer) { layer_ = layer; }

  SceneObject* Parent() const { return parent_; }
  const std::vector<std::shared_ptr<SceneObject>>& Children() const { return children_; }
  SceneObject& AddChild(std::string name, const Builder& build = nullptr);
  SceneObject* FindChild(std::string_view name) const;       // direct ones
  SceneObject* FindDescendant(std::string_view name) const;  // inactive ones too
  void SetParent(SceneObject& parent, Keep keep = Keep::World);
  std::size_t SiblingIndex() const;
  void SetSiblingIndex(std::size_t index);
  void SetAsFirstSibling() { SetSiblingIndex(0); }
  void SetAsLastSibling() { SetSiblingIndex(~std::size_t{0}); }

  bool IsActiveSelf() const { return activeSelf_; }
  bool IsActive() const { return active_; }  // with all its parents
  void SetActive(bool active);
  void Destroy();  // handles to it read as none at once; it goes at the end of the frame
  void DestroyNow();

  template <class T, class... Args>
  T& AddComponent(Args&&... args);
  const std::vector<std::shared_ptr<Component>>& Components() const { return components_; }
  template <class T>
  T* GetComponent() const;  // the first that is a T, or none
  template <class T>
  T& Get() const;  // the same, but it must be there
  template <class T>
  T* GetComponentInParents() const;  // itself first
  template <class T>
  std::vector<T*> GetComponentsInChildren(bool withInactive = false) const;  // itself first

  // Services for this object and what is below it, built before anything of it is created.
  void AddScope(Services services) { services_ = std::move(services); }
  Scope* OwnScope() const { return scope_.get(); }
  Scope* NearestScope() const;

 private:
  friend class Scenes;
  friend class ComponentUpdates;
  friend class Component;

  std::shared_ptr<SceneObject> Share() const;
  std::shared_ptr<Component> Share(const Component& component) const;
  void Attach(const std::shared_ptr<Component>& component);
  void Fill(const Builder& build);
  void BuildScopes();
  void FindServices(Scope& scope);
  void RefreshActive();
  void CreateComponents();
  void EndLives();
  void Dispose();
  void Remove(Component& component);

  std::string name_;
  Transform place_{*this};
  SceneObject* parent_ = nullptr;
  std::vector<std::shared_ptr<SceneObject>> children_;
  std::vector<std::shared_ptr<Component>> components_;
  Services services_;
  std::shared_ptr<Scope> scope_;
  int layer_ = 0;
  bool activeSelf_ = true;
  bool active_ = false;
  bool beingBuilt_ = false;
};

template <class T, class... Args>
T& SceneObject::AddComponent(Args&&... args) {
  const auto component = MakeTracked<T>(std::forward<Args>(args)...);
  Component& base = *component;
  if constexpr (!std::is_same_v<decltype(&T::OnStart), void (Component::*)()>)
    base.hooks_ |= Component::Start;
  if constexpr (!std::is_same_v<decltype(&T::OnUpdate), void (Component::*)()>)
    base.hooks_ |= Component::Update;
  if constexpr (!std::is_same_v<decltype(&T::OnFixedStep), void (Component::*)()>)
    base.hooks_ |= Component::FixedStep;
  if constexpr (!std::is_same_v<decltype(&T::OnLateUpdate), void (Component::*)()>)
    base.hooks_ |= Component::LateUpdate;
  Attach(component);
  return *component;
}

template <class T>
T* SceneObject::GetComponent() const {
  for (const auto& component : components_)
    if (T* found = dynamic_cast<T*>(component.get()); found && component->IsAlive()) return found;
  return nullptr;
}

template <class T>
T& SceneObject::Get() const {
  if (T* found = GetComponent<T>()) return *found;
  throw Failure(Path() + " has no " + typeid(T).name());
}

template <class T>
T* SceneObject::GetComponentInParents() const {
  for (const SceneObject* object = this; object; object = object->parent_)
    if (T* found = object->GetComponent<T>()) return found;
  return nullptr;
}

template <class T>
std::vector<T*> SceneObject::GetComponentsInChildren(bool withInactive) const {
  std::vector<T*> found;
  const auto visit = [&](const auto& self, const SceneObject& object) -> void {
    if (!withInactive && !object.active_) return;
    for (const auto& component : object.components_)
      if (T* match = dynamic_cast<T*>(component.get()); match && component->IsAlive()) found.push_back(match);
    for (const auto& child : object.children_) self(self, *child);
  };
  visit(visit, *this);
  return found;
}

}  // namespace Engine
