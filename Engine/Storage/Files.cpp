#include "Storage/Files.h"

#include <fnmatch.h>

#include <algorithm>
#include <fstream>
#include <mutex>
#include <set>

#include "Async/Background.h"
#include "Core/Failure.h"
#include "Storage/FileSet.h"

namespace Engine::Files {
namespace {

template <class Keep>
std::vector<Path> Entries(const Path& folder, Keep keep) {
  std::vector<Path> entries;
  std::error_code none;
  for (const auto& entry : std::filesystem::directory_iterator(folder, none))
    if (keep(entry)) entries.push_back(entry.path());
  std::sort(entries.begin(), entries.end());
  return entries;
}

// All at once, each only once: in the order of their addresses, so that two moves never wait for each other.
std::vector<std::unique_lock<std::mutex>> LockFolders(const std::vector<Path>& folders) {
  std::set<std::mutex*> mutexes;
  for (const Path& folder : folders) mutexes.insert(&LockOf(folder));
  std::vector<std::unique_lock<std::mutex>> locks;
  locks.reserve(mutexes.size());
  for (std::mutex* mutex : mutexes) locks.emplace_back(*mutex);
  return locks;
}

bool IsHidden(const Path& path) { return path.filename().string().starts_with('.'); }

}  // namespace

void Write(const Path& file, ByteView content, const SaveTurn& turn) {
  const Path folder = FolderOf(file);
  FileSet::Settle(file);
  const std::lock_guard lock(LockOf(folder));
  if (turn.IsOutdated(file)) return;
  FileCalls::CreateFolders(folder);
  const Path beside = folder / ("." + file.filename().string() + ".new");
  FileCalls::WriteSynced(beside, content);
  FileCalls::Rename(beside, file);
  turn.Done(file);
  FileCalls::SyncFolder(folder);
}

void WriteText(const Path& file, std::string_view text) { Write(file, BytesOf(text)); }

void Move(const Path& from, const Path& to) {
  const SaveTurn turn;
  FileSet::Settle(from);
  FileSet::Settle(to);
  const auto locks = LockFolders({from, FolderOf(from), FolderOf(to)});
  FileCalls::CreateFolders(FolderOf(to));
  FileCalls::Rename(from, to);
  turn.Done(from);
  turn.Done(to);
  FileCalls::SyncFolder(FolderOf(to));
  FileCalls::SyncFolder(FolderOf(from));
}

void Delete(const Path& fileOrFolder) {
  const SaveTurn turn;
  FileSet::Settle(fileOrFolder);
  const auto locks = LockFolders({fileOrFolder, FolderOf(fileOrFolder)});
  turn.Done(fileOrFolder);
  std::error_code none;
  if (!std::filesystem::exists(fileOrFolder, none)) return;
  FileCalls::Remove(fileOrFolder);
  FileCalls::SyncFolder(FolderOf(fileOrFolder));
}

void CreateFolder(const Path& folder) { FileCalls::CreateFolders(folder); }

bool Exists(const Path& fileOrFolder) {
  FileSet::Settle(fileOrFolder);
  std::error_code none;
  return std::filesystem::exists(fileOrFolder, none);
}

Bytes Read(const Path& file) {
  auto content = ReadIfThere(file);
  if (!content) throw Failure("no such file: " + file.string());
  return std::move(*content);
}

std::string ReadText(const Path& file) { return TextOf(Read(file)); }

std::optional<Bytes> ReadIfThere(const Path& file) {
  if (!Exists(file)) return std::nullopt;
  std::ifstream in(file, std::ios::binary | std::ios::ate);
  const std::streamoff size = in.tellg();
  if (!in || size < 0 || !std::filesystem::is_regular_file(file))
    throw Failure("can't read " + file.string());
  Bytes content(static_cast<std::size_t>(size));
  in.seekg(0);
  if (!in.read(reinterpret_cast<char*>(content.data()), size)) throw Failure("can't read " + file.string());
  return content;
}

std::vector<Path> List(const Path& folder, const std::string& pattern) {
  FileSet::Settle(folder / "*");
  return Entries(folder, [&](const auto& entry) {
    return entry.is_regular_file() &&
           fnmatch(pattern.c_str(), entry.path().filename().c_str(), FNM_PERIOD) == 0;
  });
}

std::vector<Path> ListFolders(const Path& folder) {
  FileSet::Settle(folder / "*");
  return Entries(folder, [](const auto& entry) { return entry.is_directory() && !IsHidden(entry.path()); });
}

Task<> WriteInBackground(Path file, Bytes content, CancellationToken token) {
  token.ThrowIfCancelled();
  co_await RunInBackground([turn = SaveTurn(), file = std::move(file), content = std::move(content)] {
    Write(file, content, turn);
  });
  token.ThrowIfCancelled();
}

Task<Bytes> ReadInBackground(Path file, CancellationToken token) {
  token.ThrowIfCancelled();
  Bytes content = co_await RunInBackground([file = std::move(file)] { return Read(file); });
  token.ThrowIfCancelled();
  co_return content;
}

}  // namespace Engine::Files
