#include "App/OtherApps/LoadPNG.h"

#include "Core/Log.h"
#include "Storage/Files.h"

namespace App::OtherApps {

using namespace Engine;

Shared<Texture> LoadPNG(const Path& filePath) {
  const auto file = Files::ReadIfThere(filePath);
  if (!file) return nullptr;
  try {
    const auto texture = MakeShared<Texture>(DecodeImage(*file));
    const std::string name = filePath.filename().string();
    texture->SetName(name.substr(0, name.find('.')));
    return texture;
  } catch (const Failure& why) {
    Log::Error(filePath.string() + ": " + why.what());
    return nullptr;
  }
}

}  // namespace App::OtherApps
