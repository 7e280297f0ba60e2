#pragma once
#include <optional>
#include <string>

#include "Graphics/Texture.h"
#include "Storage/Folders.h"
#include "Toolkit/Storage/AppSection.h"

// Texts and pictures in one folder a section, beneath the run's own files.
namespace Toolkit::AppStorage {

// In lower case. A name that could lead out of the folder is a failure.
Engine::Path GetPath(AppSection section, const std::string& fileName, const std::string& extension);

void SaveJSON(AppSection section, const std::string& fileName, const std::string& json);
std::optional<std::string> LoadJSON(AppSection section, const std::string& fileName);

void SaveTexture2D(AppSection section, const std::string& fileName, const Engine::Texture& texture);
// None for a missing or damaged picture. It is named after the file.
Engine::Shared<Engine::Texture> LoadTexture2D(AppSection section, const std::string& fileName);

// Where the pictures of the parents' area are downloaded from; empty until it is known.
const std::string& CdnDomain();
void SetDomain(std::string domain);

}  // namespace Toolkit::AppStorage
