#include "Skeleton/SkeletonAsset.h"

namespace Engine {
namespace {

// A character's files lie side by side: Name.json, Name.atlas and the pictures that the atlas names.
AssetKind<SkeletonAsset>::Maker LoadSkeleton(const AssetFiles& files, const std::string& name) {
  const std::string atlas = files.ReadText(WithoutEnding(name) + ".atlas");
  std::map<std::string, Image> pages;
  const Atlas regions = Atlas::Read(atlas);
  for (const AtlasPage& page : regions.Pages())
    pages[page.name] = DecodeImage(files.ReadBeside(name, page.name));
  return
      [name = WithoutEnding(ShortName(name)), json = files.ReadText(name), atlas, pages = std::move(pages)] {
        const auto loadPage = [&](const std::string& page) {
          auto texture = MakeShared<Texture>(pages.at(page));
          texture->SetName(page);
          return texture;
        };
        return MakeShared<SkeletonAsset>(name, json, atlas, loadPage).Pointer();
      };
}

}  // namespace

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

const AssetKind<SkeletonAsset>& KindOf(std::type_identity<SkeletonAsset>) {
  static const AssetKind<SkeletonAsset> kind{{"Skeletons"}, {".json"}, LoadSkeleton};
  return kind;
}

}  // namespace Engine
