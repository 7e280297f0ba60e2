#pragma once
#include "Graphics/Material.h"
#include "Graphics/Shader.h"

namespace Engine {

// With a shader of one's own, which is defined when its first material is made.
inline Shared<Material> MakeMaterial(const std::string& name, const std::string& source) {
  if (!Shaders::Current().IsDefined(name)) Shaders::Current().Define(name, source);
  return MakeShared<Material>(name);
}

}  // namespace Engine
