#pragma once
#include <map>
#include <string>

#include "Core/Run.h"
#include "Scene/SceneObject.h"

namespace Engine {

// Objects that are built again and again, by name.
class Templates {
 public:
  static Templates& Current() { return OfRun<Templates>(); }

  void Define(std::string name, SceneObject::Builder builder) {
    builders_[std::move(name)] = std::move(builder);
  }
  bool IsDefined(const std::string& name) const { return builders_.contains(name); }
  const SceneObject::Builder& Get(const std::string& name) const {
    const auto builder = builders_.find(name);
    if (builder == builders_.end()) throw Failure("there is no template \"" + name + "\"");
    return builder->second;
  }
  SceneObject& Instantiate(const std::string& name, SceneObject& parent) const {
    return parent.AddChild(name, Get(name));
  }

 private:
  std::map<std::string, SceneObject::Builder> builders_;
};

}  // namespace Engine
