#include "Assets/StandardKinds.h"

#include "Assets/AssetKinds.h"
#include "Core/Run.h"
#include "Graphics/Sprite.h"
#include "Skeleton/SkeletonAsset.h"
#include "Storage/Json.h"

namespace Engine {
namespace {

const std::vector<std::string> Pictures = {".png", ".jpg"};

std::string NameOf(const std::string& file) { return WithoutEnding(ShortName(file)); }

AssetKind<std::string>::Maker LoadText(const AssetFiles& files, const std::string& name) {
  return [text = files.ReadText(name)] { return std::make_shared<std::string>(text); };
}

Shared<Texture> MakeTexture(const Image& image, const std::string& name) {
  auto texture = MakeShared<Texture>(image);
  texture->SetName(name);
  return texture;
}

AssetKind<Texture>::Maker LoadTexture(const AssetFiles& files, const std::string& name) {
  return [image = DecodeImage(files.Read(name)), name] { return MakeTexture(image, NameOf(name)).Pointer(); };
}

// What a folder's sprites.json tells of a picture.
struct SpriteSettings {
  std::vector<float> border;  // left, bottom, right, top
  std::vector<float> pivot = {0.5f, 0.5f};
  float scale = 1;  // picture pixels to a pixel of the usual size
  void Describe(auto& member) { member("border", border), member("pivot", pivot), member("scale", scale); }

  SpriteOptions Options(const std::string& name) const {
    SpriteOptions options{.pixelsPerUnit = 100 * scale, .name = name};
    if (pivot.size() == 2) options.pivot = {pivot[0], pivot[1]};
    if (border.size() == 4) options.border = {border[0], border[1], border[2], border[3]};
    return options;
  }
};

SpriteSettings SettingsOf(const AssetFiles& files, const std::string& name) {
  const std::string list = FolderOfName(name) + "sprites.json";
  if (!files.Has(list)) return {};
  const JsonValue settings = JsonValue::Parse(files.ReadText(list));
  const JsonValue* own = settings.Find(NameOf(name));
  return own ? FromJson<SpriteSettings>(*own) : SpriteSettings();
}

AssetKind<Sprite>::Maker LoadSprite(const AssetFiles& files, const std::string& name) {
  const SpriteOptions options = SettingsOf(files, name).Options(NameOf(name));
  return [image = DecodeImage(files.Read(name)), options] {
    return MakeShared<Sprite>(MakeTexture(image, options.name), options).Pointer();
  };
}

// A character's files lie side by side: Name.json, Name.atlas and the pictures that the atlas names.
AssetKind<SkeletonAsset>::Maker LoadSkeleton(const AssetFiles& files, const std::string& name) {
  const std::string atlas = files.ReadText(WithoutEnding(name) + ".atlas");
  std::map<std::string, Image> pages;
  for (const AtlasPage& page : Atlas::Read(atlas).Pages())
    pages[page.name] = DecodeImage(files.ReadBeside(name, page.name));
  return [name = NameOf(name), json = files.ReadText(name), atlas, pages] {
    const auto loadPage = [&](const std::string& page) { return MakeTexture(pages.at(page), page); };
    return MakeShared<SkeletonAsset>(name, json, atlas, loadPage).Pointer();
  };
}

// Data only: the shader is always one of ours.
struct MaterialSettings {
  std::string texture;
  Color color;
  void Describe(auto& member) { member("texture", texture), member("color", color); }
};

AssetKind<Material>::Maker LoadMaterial(const AssetFiles& files, const std::string& name) {
  const auto settings = FromJson<MaterialSettings>(files.ReadText(name));
  const auto image =
      settings.texture.empty() ? Image() : DecodeImage(files.ReadBeside(name, settings.texture));
  return [name = NameOf(name), settings, image] {
    auto material = MakeShared<Material>(SkeletonAsset::GetShader());
    material->SetName(name);
    material->SetColor(settings.color);
    if (image.width > 0) material->SetTexture(MakeTexture(image, WithoutEnding(settings.texture)));
    return material.Pointer();
  };
}

}  // namespace

void DefineStandardKinds(AssetKinds& kinds) {
  kinds.Define<std::string>({{"Texts", "Data"}, {".json", ".txt"}, LoadText});
  kinds.Define<Texture>({{"Sprites"}, Pictures, LoadTexture});
  kinds.Define<Sprite>({{"Sprites"}, Pictures, LoadSprite});
  kinds.Define<Material>({{"Sprites"}, {".mat"}, LoadMaterial});
  kinds.Define<SkeletonAsset>({{"Skeletons"}, {".json"}, LoadSkeleton});
}

}  // namespace Engine
