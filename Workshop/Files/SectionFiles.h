#pragma once
#include <optional>
#include <string>

#include "Graphics/Texture.h"
#include "Toolkit/Storage/AppSection.h"

namespace Workshop::SectionFiles {

using Toolkit::AppSection;

// Texts and pictures in the folder of a section.

void SaveJSON(AppSection section, const std::string& fileName, const std::string& json);
std::optional<std::string> LoadJSON(AppSection section, const std::string& fileName);

void SaveTexture2D(AppSection section, const std::string& fileName, const Engine::Texture& texture);
// Returns none for a missing or damaged file. The texture gets the file's name.
Engine::Shared<Engine::Texture> LoadTexture2D(AppSection section, const std::string& fileName);

}  // namespace Workshop::SectionFiles
