#include "App/ContentDelivery/BundleAssetPaths.h"

#include <set>

#include "Core/Random.h"
#include "Core/Run.h"

namespace App::ContentDelivery {

using namespace Engine;

BackgroundAssetPathProvider::BackgroundAssetPathProvider(const Bundle& backgroundsBundle) {
  std::set<std::string> names;
  for (const std::string& file : backgroundsBundle.AssetNames()) names.insert(WithoutEnding(ShortName(file)));
  while (names.contains("bg_" + std::to_string(_count + 1))) ++_count;
}

std::string BackgroundAssetPathProvider::Path() const {
  return "bg_" + std::to_string(OfRun<Random>().Range(1, _count + 1));
}

}  // namespace App::ContentDelivery
