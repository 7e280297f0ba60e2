#pragma once
#include <any>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <typeindex>
#include <vector>

#include "Assets/AssetFiles.h"
#include "Core/Failure.h"

namespace Engine {

// How assets of a type are found and made. Loading has two halves: the first reads and decodes, on any
// thread; what it returns makes the asset on the main thread.
template <class T>
struct AssetKind {
  using Maker = std::function<std::shared_ptr<T>()>;

  std::vector<std::string> folders;  // of the app's content, searched in this order
  std::vector<std::string> endings;  // that files of this kind may have
  std::function<Maker(const AssetFiles& files, const std::string& name)> load;
};

// The kinds that the run knows: see StandardKinds.cpp. A module or a test may define more.
class AssetKinds {
 public:
  AssetKinds();
  static AssetKinds& Current();

  template <class T>
  void Define(AssetKind<T> kind) {
    kinds_[typeid(T)] = std::move(kind);
  }
  template <class T>
  const AssetKind<T>& Get() const {
    const auto found = kinds_.find(typeid(T));
    if (found == kinds_.end()) throw Failure(std::string("no way to load a ") + typeid(T).name());
    return std::any_cast<const AssetKind<T>&>(found->second);
  }

 private:
  std::map<std::type_index, std::any> kinds_;
};

}  // namespace Engine
