#pragma once
#include "Graphics/Texture.h"
#include "Storage/FileCalls.h"

namespace App::OtherApps {

// A picture from the disk, named after its file up to the first dot. None when it is missing or damaged.
Engine::Shared<Engine::Texture> LoadPNG(const Engine::Path& filePath);

}  // namespace App::OtherApps
