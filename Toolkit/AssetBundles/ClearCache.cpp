#include "Toolkit/AssetBundles/ClearCache.h"

#include "Assets/BundleCache.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"

namespace Toolkit {

using namespace Engine;

void ClearCache::OnButtonClicked() {
  BundleCache::Current().Clear();
  for (const auto& entry : std::filesystem::directory_iterator(Folders::Current().Persistent()))
    Files::Delete(entry.path());
}

}  // namespace Toolkit
