#pragma once
#include <fcntl.h>

#include <filesystem>
#include <functional>
#include <string_view>

#include "Core/Failure.h"
#include "Storage/Bytes.h"

namespace Engine {

using Path = std::filesystem::path;

// There is no room on the disk.
class StorageFull : public Failure {
 public:
  using Failure::Failure;
};

// The system calls on which saves depend, each of which may fail: with a Failure that names the path.
namespace FileCalls {

// Closes itself, whatever happens in between. The flags are those of the system's open.
class OpenFile {
 public:
  OpenFile(const Path& path, int flags);
  ~OpenFile();
  OpenFile(const OpenFile&) = delete;

  void Write(ByteView content);
  void Sync();
  void Close();

 private:
  Path path_;
  int descriptor_ = -1;
};

// A new file, or an old one's new content, that survives a power cut once this returns.
void WriteSynced(const Path& file, ByteView content);
Bytes Read(const Path& file);  // whole
void Rename(const Path& from, const Path& to);
void Remove(const Path& fileOrFolder);  // a folder with all it holds; none there is fine
void CreateFolders(const Path& folder);
void SyncFolder(const Path& folder);

// For tests: called before each call; what it throws is that call's failure.
using Probe = std::function<void(std::string_view call, const Path& path)>;
void SetProbe(Probe probe);

}  // namespace FileCalls
}  // namespace Engine
