#include "App/ContentDelivery/Manifests/ContentManifestService.h"

#include "Assets/Resources.h"
#include "Storage/Preferences.h"

namespace App::ContentDelivery {

using namespace Engine;

std::string ContentManifestService::ReadSaved(const std::string& cacheKey) {
  return Preferences::Current().GetString(cacheKey);
}

std::string ContentManifestService::ReadEmbedded(const std::string& path) {
  if (const auto text = Resources::Load<std::string>(path)) return *text;
  Log::Error("[ContentManifestService] Embedded resource not found at path: " + path);
  return "";
}

void ContentManifestService::Save(const std::string& cacheKey, const std::string& manifest) {
  Preferences::Current().SetString(cacheKey, manifest);
  Preferences::Current().Save();
}

}  // namespace App::ContentDelivery
