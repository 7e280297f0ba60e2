#pragma once
#include <functional>

#include "Storage/Folders.h"

namespace Play {

// Only for the run's own files: what a test writes finds room. The question may come on any thread.
inline void FillDiskWhile(std::function<bool()> isFull) {
  using namespace Engine;
  FileCalls::SetProbe([isFull = std::move(isFull), files = Folders::Current().Persistent().string()](
                          std::string_view call, const Path& path) {
    if ((call == "write" || call == "create") && path.string().starts_with(files) && isFull())
      throw StorageFull("no room for " + path.string());
  });
}

}  // namespace Play
