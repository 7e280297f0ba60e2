#pragma once
#include <optional>

#include "Storage/FileCalls.h"

namespace Engine {

// A file that arrives piece by piece, beside its place. It goes away again unless it is kept.
class PartialFile {
 public:
  explicit PartialFile(Path file);
  ~PartialFile();
  PartialFile(const PartialFile&) = delete;

  void Append(ByteView piece);
  void Keep();

 private:
  void Open();

  Path file_;
  Path beside_;
  std::optional<FileCalls::OpenFile> open_;
};

}  // namespace Engine
