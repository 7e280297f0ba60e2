#include "Storage/Folders.h"

#include <cstdlib>

#include "Core/Failure.h"
#include "Core/Run.h"
#include "Storage/SafeName.h"

namespace Engine {
namespace {

const Path& Checked(const Path& folder) {
  if (folder.empty()) throw Failure("the run's folders are not set: call Folders::Use first");
  return folder;  // NOLINT(bugprone-return-const-ref-from-parameter): always a member
}

}  // namespace

Path HomeFolder(const char* variable, const char* underHome) {
  const char* set = std::getenv(variable);
  if (set && *set == '/') return set;
  const char* home = std::getenv("HOME");
  if (!home || !*home)
    throw Failure(std::string("neither ") + variable + " nor HOME is set: no place for files");
  return Path(home) / underHome;
}

Folders& Folders::Current() { return OfRun<Folders>(); }

void Folders::UseHomeFolders(const std::string& appName) {
  Use(HomeFolder("XDG_DATA_HOME", ".local/share") / appName,
      HomeFolder("XDG_CACHE_HOME", ".cache") / appName);
}

void Folders::Use(const Path& persistent, const Path& temporaryCache) {
  persistent_ = persistent;
  temporaryCache_ = temporaryCache;
  FileCalls::CreateFolders(persistent_);
  FileCalls::CreateFolders(temporaryCache_);
}

const Path& Folders::Persistent() const { return Checked(persistent_); }
const Path& Folders::TemporaryCache() const { return Checked(temporaryCache_); }

Path Folders::Saves(const std::string& mode, const std::string& name) const {
  for (const std::string& part : {mode, name})
    if (!IsSafeName(part)) throw Failure("\"" + part + "\" can't be the name of a folder");
  return Persistent() / mode / name;
}

}  // namespace Engine
