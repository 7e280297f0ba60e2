#include "Assets/Resources.h"

#include "Core/Run.h"
#include "Scene/Scenes.h"
#include "Storage/Content.h"

namespace Engine {

Resources::Resources()
    : files_(std::make_shared<FolderFiles>(Content::Root())), store_(std::make_shared<AssetStore>(files_)) {
  Scenes::Current().loaded.Add({*this, [](const std::string&) { UnloadUnused(); }});
}

Resources& Resources::Current() { return OfRun<Resources>(); }

void Resources::UnloadUnused() {
  Resources& self = Current();
  self.store_->UnloadUnused(self.kept_);
  self.found_.clear();
}

void Resources::Keep(std::vector<std::string> starts) { Current().kept_ = std::move(starts); }

bool Resources::HasFile(const std::string& file) const {
  return found_.contains(file) || (files_->Has(file) && found_.insert(file).second);
}

std::string Resources::FileOf(const std::string& name, const std::vector<std::string>& folders,
                              const std::vector<std::string>& endings) const {
  for (const std::string& folder : folders) {
    std::string file = (folder.empty() ? "" : folder + "/") + name;
    for (const std::string& ending : endings) {
      if (HasFile(file + ending)) return file + ending;
      if (name.ends_with(ending) && HasFile(file)) return file;
    }
  }
  return "";
}

}  // namespace Engine
