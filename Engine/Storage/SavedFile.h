#pragma once
#include <optional>

#include "Core/Log.h"
#include "Storage/Files.h"

namespace Engine {

// What a saved file holds, or none when there is no such file. A file that can't be decoded is set aside, and
// so is a folder in its place: the next save must not replace what somebody can perhaps still read. A file
// that can't even be read may be whole: it stays, and the failure is thrown. Any thread.
template <class Decode>
auto ReadSaved(const Path& file, Decode decode) -> std::optional<decltype(decode(Bytes()))> {
  bool isRead = false;
  try {
    const std::optional<Bytes> content = Files::ReadIfThere(file);
    isRead = true;
    if (!content) return std::nullopt;
    return decode(*content);
  } catch (const Failure& failure) {
    if (!isRead && !FileCalls::IsFolder(file)) throw;
    Log::Warning("a damaged file is set aside: " + file.string() + ": " + failure.what());
    Files::SetAside(file);
  }
  return std::nullopt;
}

}  // namespace Engine
