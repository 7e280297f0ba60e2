#pragma once
#include <cstdint>
#include <string>

// How the shelf service and the stores write things.
namespace App::OtherApps::ShelfExtensions {

struct AppStoreUrlParams {
  std::int64_t appId = 0;
  std::string campaignToken, providerToken;
};

// The language's part of the metadata file's name.
std::string GetLanguage(const std::string& languageCode);
inline std::string GetMetadataName() { return "metadata"; }
AppStoreUrlParams ParseAppStoreUrl(const std::string& link);

}  // namespace App::OtherApps::ShelfExtensions
