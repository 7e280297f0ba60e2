#include "Assets/BundleCache.h"

#include <charconv>
#include <cstdio>

#include "Core/Run.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Storage/SafeName.h"

namespace Engine {
namespace {

constexpr const char* Ending = ".bundle";

// None when it is damaged.
std::shared_ptr<Bundle> OpenSound(const std::string& name, const Bytes& archive) {
  try {
    return Bundle::Open(ShortName(name), archive);
  } catch (const Failure&) {
    return nullptr;
  }
}

std::shared_ptr<Bundle> ReadKept(const std::string& name, const Path& file) {
  const auto archive = Files::ReadIfThere(file);
  return archive ? OpenSound(name, *archive) : nullptr;
}

// Being unable to keep it is no reason not to use it.
std::shared_ptr<Bundle> OpenAndKeep(const std::string& name, const Bytes& archive, const Path& file) {
  const auto bundle = OpenSound(name, archive);
  try {
    if (bundle) Files::Write(file, archive);
  } catch (const Failure& failure) {
    Log::Warning("bundle " + name + " not kept: " + failure.what());
  }
  return bundle;
}

}  // namespace

Hash128 Hash128::OfVersion(std::int32_t version) { return {1, std::uint32_t(version) ^ 0x80000000u}; }

std::string Hash128::ToText() const {
  char text[33];
  std::snprintf(text, sizeof(text), "%016llx%016llx", static_cast<unsigned long long>(high),
                static_cast<unsigned long long>(low));
  return text;
}

Hash128 Hash128::FromText(const std::string& text) {
  Hash128 hash;
  if (text.size() != 32) return {};
  const char* middle = text.data() + 16;
  const auto first = std::from_chars(text.data(), middle, hash.high, 16);
  const auto second = std::from_chars(middle, middle + 16, hash.low, 16);
  return first.ptr == middle && second.ptr == middle + 16 ? hash : Hash128{};
}

BundleCache::BundleCache() : folder_(Folders::Current().Persistent() / "Bundles") {}

BundleCache& BundleCache::Current() { return OfRun<BundleCache>(); }

Path BundleCache::FolderOf(const std::string& name) const {
  if (!IsSafePath(name)) throw Failure("no name for a bundle: \"" + name + "\"");
  return folder_ / name;
}

Path BundleCache::FileOf(const std::string& name, Hash128 version) const {
  return FolderOf(name) / (version.ToText() + Ending);
}

std::vector<Hash128> BundleCache::Versions(const std::string& name) const {
  std::vector<Hash128> versions;
  for (const Path& file : Files::List(FolderOf(name), std::string("*") + Ending))
    if (const Hash128 version = Hash128::FromText(file.stem()); version != Hash128())
      versions.push_back(version);
  return versions;
}

bool BundleCache::Contains(const std::string& name, Hash128 version) const {
  return Files::Exists(FileOf(name, version));
}

Task<BundleCache::Answer> BundleCache::Load(std::string name, Hash128 version, WebRequest request,
                                            CancellationToken token) {
  const Path file = FileOf(name, version);
  Answer answer;
  answer.bundle = co_await RunInBackground([name, file] { return ReadKept(name, file); });
  token.ThrowIfCancelled();
  if (answer.bundle) co_return answer;

  answer.response = co_await Send(std::move(request), token);
  if (!answer.response) co_return answer;
  answer.bundle = co_await RunInBackground(
      [name, file, archive = std::move(answer.response.body)] { return OpenAndKeep(name, archive, file); });
  token.ThrowIfCancelled();
  if (!answer.bundle) {
    answer.response.result = WebResult::DataError;
    answer.response.error = "damaged bundle " + name;
  }
  co_return answer;
}

void BundleCache::RemoveOtherVersions(const std::string& name, Hash128 kept) {
  for (const Hash128 version : Versions(name))
    if (version != kept) Files::Delete(FileOf(name, version));
}

void BundleCache::Remove(const std::string& name) {
  for (const Hash128 version : Versions(name)) Files::Delete(FileOf(name, version));
}

void BundleCache::Clear() { Files::Delete(folder_); }

}  // namespace Engine
