#include "Assets/Resources.h"

#include "Core/Run.h"
#include "Scene/Scenes.h"
#include "Storage/Content.h"

namespace Engine {

Resources::Resources()
    : files_(std::make_shared<FolderFiles>(Content::Root())), store_(std::make_shared<AssetStore>(files_)) {
  Scenes::Current().Loaded.Add({*this, [store = store_](const std::string&) { store->UnloadUnused(); }});
}

Resources& Resources::Current() { return OfRun<Resources>(); }

std::string Resources::FileOf(const std::string& name, const std::vector<std::string>& folders,
                              const std::vector<std::string>& endings) const {
  for (const std::string& folder : folders) {
    const std::string file = (folder.empty() ? "" : folder + "/") + name;
    for (const std::string& ending : endings) {
      if (files_->Has(file + ending)) return file + ending;
      if (name.ends_with(ending) && files_->Has(file)) return file;
    }
  }
  return "";
}

}  // namespace Engine
