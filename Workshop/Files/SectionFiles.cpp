#include "Workshop/Files/SectionFiles.h"

#include "App/OtherApps/LoadPNG.h"
#include "Core/Log.h"
#include "Storage/Files.h"
#include "Storage/Png.h"
#include "Toolkit/Storage/AppStorage.h"

namespace Workshop::SectionFiles {

using namespace Engine;
using App::OtherApps::LoadPNG, Toolkit::AppStorage::GetPath;

void SaveJSON(AppSection section, const std::string& fileName, const std::string& json) {
  const Path path = GetPath(section, fileName, ".json");
  Files::WriteText(path, json);
  Log::Info("Json file created at: " + path.string());
}

std::optional<std::string> LoadJSON(AppSection section, const std::string& fileName) {
  const Path path = GetPath(section, fileName, ".json");
  if (const auto content = Files::ReadIfThere(path)) return TextOf(*content);
  Log::Error("NO such a file: " + path.string());
  return std::nullopt;
}

void SaveTexture2D(AppSection section, const std::string& fileName, const Texture& texture) {
  const Path path = GetPath(section, fileName, ".png");
  Files::Write(path, EncodePng(texture.Read()));
  Log::Info("PNG file created at: " + path.string());
}

Shared<Texture> LoadTexture2D(AppSection section, const std::string& fileName) {
  const auto texture = LoadPNG(GetPath(section, fileName, ".png"));
  if (texture) texture->SetName(fileName);
  return texture;
}

}  // namespace Workshop::SectionFiles
