#include "UI/SpriteSource.h"

#include "Core/Log.h"
#include "Core/Run.h"
#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Storage/Json.h"

namespace Engine::UI {
namespace {

struct SpriteSettings {
  std::vector<float> border;  // left, bottom, right, top
  void Describe(auto& member) { member("border", border); }
};

SpriteOptions::Border BorderOf(const Path& folder, const std::string& name) {
  const auto list = Files::ReadIfThere(folder / "sprites.json");
  if (!list) return {};
  const std::vector<float> border =
      FromJson<std::map<std::string, SpriteSettings>>(TextOf(*list))[name].border;
  return border.size() == 4 ? SpriteOptions::Border{border[0], border[1], border[2], border[3]}
                            : SpriteOptions::Border{};
}

Shared<Sprite> Read(const std::string& name) {
  const Path file = Content::Root() / "Sprites" / (name + ".png");
  if (!Files::Exists(file)) return nullptr;
  const std::string shortName = file.stem();
  const auto texture = MakeShared<Texture>(DecodeImage(Files::Read(file)));
  return MakeShared<Sprite>(
      texture, SpriteOptions{.border = BorderOf(file.parent_path(), shortName), .name = shortName});
}

}  // namespace

SpriteSource::SpriteSource() {
  find = [this](const std::string& name) {
    const auto known = own_.find(name);
    return known != own_.end() ? known->second : own_[name] = Read(name);
  };
}

SpriteSource& SpriteSource::Current() { return OfRun<SpriteSource>(); }

Shared<Sprite> SpriteNamed(const std::string& name) {
  if (name.empty()) return nullptr;
  Shared<Sprite> sprite = SpriteSource::Current().find(name);
  if (!sprite) Log::Error("there is no sprite \"" + name + "\"");
  return sprite;
}

}  // namespace Engine::UI
