#pragma once
#include <fcntl.h>

#include <filesystem>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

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

// Nothing is there only when the system says so. Any other error is a failure: it may well be there.
enum class Kind { Nothing, File, Folder, Other };
Kind KindOf(const Path& path);
inline bool IsThere(const Path& path) { return KindOf(path) != Kind::Nothing; }
inline bool IsFolder(const Path& path) { return KindOf(path) == Kind::Folder; }
std::vector<std::string> NamesIn(const Path& folder);  // none when there is no such folder

// As in a folder that another user has made. The modes are those of the system's access.
bool IsForbidden(const Path& path, int modes);

// A new file, or an old one's new content, that survives a power cut once this returns.
void WriteSynced(const Path& file, ByteView content);
void Replace(const Path& file, ByteView content);  // which is whole at any time, the old one or the new
Bytes Read(const Path& file);                      // whole
void Rename(const Path& from, const Path& to);
void Exchange(const Path& one, const Path& other);  // their names, at one stroke
void Remove(const Path& fileOrFolder);              // a folder with all it holds; none there is fine
void CreateFolders(const Path& folder);
void SyncFolder(const Path& folder);

// For tests: called before each call, by one thread at a time; what it throws is that call's failure. Once
// another one is set, nobody is in it any more.
using Probe = std::function<void(std::string_view call, const Path& path)>;
void SetProbe(Probe probe);

}  // namespace FileCalls
}  // namespace Engine
