#include "Workshop/Testers/StoredData.h"

#include "Core/Log.h"
#include "Storage/Folders.h"

namespace Workshop::StoredData {

using namespace Engine;

namespace {

constexpr const char* ClaimOfThisProcess = ".in-use";

}  // namespace

std::vector<Path> Folders() {
  return {Engine::Folders::Current().TemporaryCache(), Engine::Folders::Current().Persistent()};
}

void Empty(const Path& folder) {
  if (std::filesystem::is_symlink(folder))
    throw Failure(folder.string() + " is a link: what it leads to isn't deleted");
  if (!std::filesystem::exists(folder)) return;
  for (const auto& entry : std::filesystem::directory_iterator(folder)) {
    if (entry.path().filename() == ClaimOfThisProcess) continue;
    Log::Info("deleted: " + entry.path().string());
    FileCalls::Remove(entry.path());
  }
}

}  // namespace Workshop::StoredData
