#include "App/ForParents/Content/ContentUpdate.h"

#include <algorithm>

#include "App/ContentDelivery/Fetching/FetchedDocument.h"
#include "App/Shell/Context.h"
#include "Core/Log.h"
#include "Storage/SafeName.h"
#include "Toolkit/Storage/AppSavedPrefs.h"
#include "Toolkit/Storage/AppStorage.h"

namespace App::ForParents {
namespace {

using namespace Toolkit;
using ContentDelivery::FetchedDocument;

constexpr int PicturesAtOnce = 4;

std::string Saved(AppStorageKey key) { return AppSavedPrefs::GetString(AppSection::Parental, key, ""); }

bool IsListed(const std::string& hash) {
  return !hash.empty() && ("," + Saved(AppStorageKey::ImagesMd5)).find("," + hash + ",") != std::string::npos;
}

void ListOnly(const std::set<std::string>& hashes) {
  std::string listed;
  for (const std::string& hash : hashes)
    if (IsListed(hash)) listed += hash + ",";
  AppSavedPrefs::SetString(AppSection::Parental, AppStorageKey::ImagesMd5, listed);
}

Path DataFile() { return AppStorage::GetPath(AppSection::Parental, NameOf(AppStorageKey::Data), ".json"); }

std::string FileNameOf(const ImageData& picture) {
  return picture.imgPath.substr(picture.imgPath.rfind('/') + 1);
}

Path FileOf(const ImageData& picture) {
  return AppStorage::GetPath(AppSection::Parental, FileNameOf(picture), ".png");
}

}  // namespace

Task<> ContentUpdate::Run(CancellationToken token) {
  _token = std::move(token);
  co_await ShowStored();
  if (_settings.forParentsUrl.empty()) co_return;
  try {
    const std::string url =
        _settings.forParentsUrl + Shell::Context::PlatformString + "/" + _settings.fileName;
    const auto meta = co_await FetchedDocument<ForParentsMetaData>::Fetch(url, _token);
    if (_showsStored && *meta.content.md5Hash == Saved(AppStorageKey::Meta)) co_return;
    co_await Update(meta.content);
  } catch (const Failure& why) {
    Log::Warning(std::string("The parents' pages stay as they are: ") + why.what());
  }
}

Task<> ContentUpdate::ShowStored() {
  const auto stored = FetchedDocument<ForParentsData>::Kept(DataFile());
  if (!stored) co_return _content.SetPageContent(PackedPages());
  _content.SetPageContent(_stored = *stored);
  _showsStored = co_await LoadPictures();
}

Task<> ContentUpdate::Update(ForParentsMetaData meta) {
  AppStorage::SetDomain(meta.domain);
  const auto pages = co_await FetchedDocument<ForParentsData>::Fetch(meta.dataPath, _token);
  _content.SetPageContent(pages.content);
  co_await RemoveOtherPictures();
  if (!co_await LoadPictures()) co_return;
  co_await pages.Keep(DataFile(), _token);
  AppSavedPrefs::SetString(AppSection::Parental, AppStorageKey::Meta, *meta.md5Hash);
  _stored = pages.content;
  co_await RemoveOtherPictures();
}

Task<> ContentUpdate::RemoveOtherPictures() {
  std::set<Path> files{DataFile()};
  std::set<std::string> hashes;
  for (const auto& pictures : {_stored.Pictures(), _content.Pictures()})
    for (const ImageData* picture : pictures) {
      hashes.insert(picture->md5Hash);
      if (IsSafeName(FileNameOf(*picture))) files.insert(FileOf(*picture));
    }
  ListOnly(hashes);
  return ContentDelivery::KeepOnly(files, DataFile().parent_path(), _token);
}

// Results in whether the pages have all their pictures now.
Task<bool> ContentUpdate::LoadPictures() {
  const std::vector<ImageData*> needed = _content.Pictures();
  _pictures = {};
  _waiting.assign(needed.begin(), needed.end());
  std::vector<Task<>> loaders;
  for (int i = 0; i < PicturesAtOnce; ++i) loaders.push_back(LoadWaitingPictures());
  co_await WhenAll(loaders);
  co_return std::ranges::all_of(needed, [](const ImageData* picture) { return bool(picture->texture); });
}

Task<> ContentUpdate::LoadWaitingPictures() {
  while (!_waiting.empty()) {
    ImageData& picture = *_waiting.front();
    _waiting.pop_front();
    co_await LoadPicture(picture);
  }
}

Task<> ContentUpdate::LoadPicture(ImageData& picture) {
  const std::string name = picture.imgPath;
  try {
    if (const auto image = co_await ReadOrDownload(picture))
      _content.SetTexture(picture, MakeShared<Texture>(*image));
  } catch (const Failure& why) {
    Log::Warning("The parents' pages lack " + name + ": " + why.what());
  }
  _token.ThrowIfCancelled();
}

Task<std::optional<Image>> ContentUpdate::ReadOrDownload(const ImageData& picture) {
  const Path file = FileOf(picture);
  if (IsListed(picture.md5Hash))
    if (auto kept = co_await _pictures.Read(file, _token)) co_return std::move(kept);
  if (AppStorage::CdnDomain().empty()) co_return std::nullopt;
  const std::string url = ContentDelivery::WithoutSlash(AppStorage::CdnDomain()) + "/" + picture.imgPath;
  auto image = co_await _pictures.Download(url, file, _token);
  if (image && !picture.md5Hash.empty() && !IsListed(picture.md5Hash))
    AppSavedPrefs::AddString(AppSection::Parental, AppStorageKey::ImagesMd5, picture.md5Hash, "");
  co_return std::move(image);
}

}  // namespace App::ForParents
