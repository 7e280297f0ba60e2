#include "Toolkit/Storage/AppStorage.h"

#include <algorithm>

#include "Core/Log.h"
#include "Core/Run.h"
#include "Storage/Files.h"
#include "Storage/Png.h"
#include "Storage/SafeName.h"
#include "Toolkit/Pictures/LoadPNG.h"

namespace Toolkit::AppStorage {
namespace {

using namespace Engine;

struct Domain {
  std::string name;
};

std::string LowerCase(std::string text) {
  std::transform(text.begin(), text.end(), text.begin(),
                 [](char c) { return c >= 'A' && c <= 'Z' ? char(c - 'A' + 'a') : c; });
  return text;
}

}  // namespace

Path GetPath(AppSection section, const std::string& fileName, const std::string& extension) {
  if (!IsSafeName(fileName)) throw Failure("\"" + fileName + "\" can't be the name of a file");
  return Folders::Current().Persistent() / LowerCase(NameOf(section)) / (LowerCase(fileName) + extension);
}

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

const std::string& CdnDomain() { return OfRun<Domain>().name; }
void SetDomain(std::string domain) { OfRun<Domain>().name = std::move(domain); }

}  // namespace Toolkit::AppStorage
