#include "Skeleton/SkeletonAsset.h"

#include "Assets/Resources.h"
#include "Graphics/ArrivingTextures.h"

namespace Engine {
namespace {

// A character's files lie side by side: Name.json, Name.atlas and the pictures that the atlas names.
AssetKind<SkeletonAsset>::Maker LoadSkeleton(const AssetFiles& files, const std::string& name) {
  const auto atlas = std::make_shared<Atlas>(Atlas::Read(files.ReadText(WithoutEnding(name) + ".atlas")));
  std::map<std::string, std::shared_ptr<PictureFile>> pages;
  for (const AtlasPage& page : atlas->Pages())
    pages[page.name] = PictureFile::Open(files.ReadBeside(name, page.name), name);
  return [data = SkeletonData::Read(files.ReadText(name), atlas, WithoutEnding(ShortName(name))), pages] {
    const auto loadPage = [&](const std::string& page) {
      return ArrivingTextures::Make(pages.at(page), page);
    };
    return MakeShared<SkeletonAsset>(data, loadPage).Pointer();
  };
}

}  // namespace

SkeletonAsset::SkeletonAsset(std::string name, std::string_view json, std::string_view atlas,
                             const PageLoader& loadPage)
    : SkeletonAsset(SkeletonData::Read(json, std::make_shared<Atlas>(Atlas::Read(atlas)), std::move(name)),
                    loadPage) {}

SkeletonAsset::SkeletonAsset(std::shared_ptr<const SkeletonData> data, const PageLoader& loadPage)
    : data_(std::move(data)) {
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

std::shared_ptr<SkeletonAsset> CompanionNamed(const std::string& name) {
  constexpr float SecondsOfMissing = 3;  // how long each of its animations takes, for those who wait
  if (auto companion = Resources::Load<SkeletonAsset>(name)) return companion;
  const auto nobody = std::make_shared<SkeletonData>();
  nobody->name = name;
  nobody->atlas = std::make_shared<Atlas>();
  nobody->inPlaceOfMissing = Animation{.duration = SecondsOfMissing};
  return MakeShared<SkeletonAsset>(nobody, nullptr).Pointer();
}

}  // namespace Engine
