#include "Skeleton/SkeletonAsset.h"

namespace Engine {

SkeletonAsset::SkeletonAsset(std::string name, std::string_view json, std::string_view atlas,
                             const PageLoader& loadPage)
    : data_(SkeletonData::Read(json, std::make_shared<Atlas>(Atlas::Read(atlas)), std::move(name))) {
  for (const auto& page : data_->atlas->Pages()) {
    auto& material = materials_.emplace_back(MakeShared<Material>(GetShader()));
    material->SetTexture(loadPage(page.name));
  }
}

Shared<Engine::Shader> SkeletonAsset::GetShader() {
  auto& shaders = Shaders::Current();
  if (!shaders.IsDefined(Shader))
    shaders.Define(Shader, "void main() { fragment = texture(_MainTex, uv) * color; }");
  return shaders.Get(Shader);
}

}  // namespace Engine
