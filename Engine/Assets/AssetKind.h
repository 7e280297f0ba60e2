#pragma once
#include <functional>
#include <memory>
#include <string>
#include <type_traits>
#include <vector>

#include "Assets/AssetFiles.h"

namespace Engine {

// How assets of a type are found and made. Loading has two halves: the first reads and decodes, on any
// thread; what it returns makes the asset on the main thread.
//
// A type becomes loadable by a function beside it, in its own namespace:
//   const AssetKind<Sprite>& KindOf(std::type_identity<Sprite>);
template <class T>
struct AssetKind {
  using Maker = std::function<std::shared_ptr<T>()>;

  std::vector<std::string> folders;  // of the app's content, searched in this order
  std::vector<std::string> endings;  // that files of this kind may have
  std::function<Maker(const AssetFiles& files, const std::string& name)> load;
};

// Texts, JSON among them.
const AssetKind<std::string>& KindOf(std::type_identity<std::string>);

}  // namespace Engine
