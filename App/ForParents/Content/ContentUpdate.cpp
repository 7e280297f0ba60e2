#include "App/ForParents/Content/ContentUpdate.h"

#include "App/Shell/Context.h"
#include "Async/Background.h"
#include "Core/Log.h"
#include "Net/WebRequest.h"
#include "Storage/Files.h"
#include "Storage/Json.h"
#include "Toolkit/Storage/AppSavedPrefs.h"
#include "Toolkit/Storage/AppStorage.h"

namespace App::ForParents {
namespace {

using namespace Toolkit;

constexpr std::size_t LargestText = 1 << 20, LargestPicture = 8 << 20;
constexpr std::size_t MostPictures = 100;
constexpr int LargestSide = 4096;

std::string Saved(AppStorageKey key) { return AppSavedPrefs::GetString(AppSection::Parental, key, ""); }

bool IsListed(const std::string& hash) {
  return !hash.empty() && ("," + Saved(AppStorageKey::ImagesMd5)).find("," + hash + ",") != std::string::npos;
}

Path FileOf(const ImageData& picture) {
  const std::string name = picture.ImgPath.substr(picture.ImgPath.rfind('/') + 1);
  return AppStorage::GetPath(AppSection::Parental, name, ".png");
}

Image Decode(const Bytes& file) {
  Image image = DecodeImage(file);
  if (image.width > LargestSide || image.height > LargestSide) throw Failure("the picture is too large");
  return image;
}

Image Store(const Bytes& picture, const Path& file) {
  Image image = Decode(picture);
  Files::Write(file, picture);
  return image;
}

}  // namespace

Task<> ContentUpdate::Run(CancellationToken token) {
  _token = std::move(token);
  co_await ShowStored();
  if (_settings._forParentsUrl.empty()) co_return;
  try {
    const std::string url =
        _settings._forParentsUrl + Shell::Context::PlatformString + "/" + _settings.FileName;
    auto meta = FromJson<ForParentsMetaData>(TextOf(co_await Fetch(url, LargestText)));
    if (!meta.Md5Hash) throw Failure(url + " has no md5");
    if (_showsStored && *meta.Md5Hash == Saved(AppStorageKey::Meta)) co_return;
    co_await Update(std::move(meta));
  } catch (const Failure& why) {
    Log::Warning(std::string("The parents' pages stay as they are: ") + why.what());
  }
}

Task<> ContentUpdate::ShowStored() {
  const Path file = AppStorage::GetPath(AppSection::Parental, NameOf(AppStorageKey::Data), ".json");
  try {
    if (const auto stored = Files::ReadIfThere(file)) {
      _content.SetPageContent(FromJson<ForParentsData>(TextOf(*stored)));
      _showsStored = true;
    }
  } catch (const Failure& why) {
    Log::Warning(file.string() + ": " + why.what());
  }
  if (!_showsStored) co_return _content.SetPageContent(PackedPages());
  for (ImageData* picture : _content.Pictures())
    if (!co_await LoadPicture(*picture)) _showsStored = false;
}

Task<> ContentUpdate::Update(ForParentsMetaData meta) {
  AppStorage::SetDomain(meta.Domain);
  const std::string json = TextOf(co_await Fetch(meta.DataPath, LargestText));
  _content.SetPageContent(FromJson<ForParentsData>(json));
  const std::vector<ImageData*> needed = _content.Pictures();
  if (needed.size() > MostPictures) throw Failure("there are too many pictures");
  std::vector<Task<bool>> pictures;
  for (ImageData* picture : needed) pictures.push_back(LoadPicture(*picture));
  bool isWhole = true;
  for (const Task<bool>& picture : pictures) isWhole &= co_await picture;
  if (!isWhole) co_return;
  AppStorage::SaveJSON(AppSection::Parental, NameOf(AppStorageKey::Data), json);
  AppSavedPrefs::SetString(AppSection::Parental, AppStorageKey::Meta, *meta.Md5Hash);
}

// From the disk, or else from the server.
Task<bool> ContentUpdate::LoadPicture(ImageData& picture) {
  try {
    const Path file = FileOf(picture);
    const bool isStored = IsListed(picture.Md5Hash) && Files::Exists(file);
    const Image image = co_await (isStored ? Read(file) : Download(picture, file));
    _token.ThrowIfCancelled();
    _content.SetTexture(picture, MakeShared<Texture>(image));
    co_return true;
  } catch (const Failure& why) {
    Log::Warning("The parents' pages lack " + picture.ImgPath + ": " + why.what());
  }
  co_return false;
}

Task<Image> ContentUpdate::Read(Path file) {
  return RunInBackground([file = std::move(file)] { return Decode(Files::Read(file)); });
}

Task<Image> ContentUpdate::Download(const ImageData& picture, Path file) {
  const std::string hash = picture.Md5Hash;
  const Bytes body = co_await Fetch(AppStorage::CdnDomain() + "/" + picture.ImgPath, LargestPicture);
  Image image = co_await RunInBackground([body, file = std::move(file)] { return Store(body, file); });
  if (!IsListed(hash) && !hash.empty())
    AppSavedPrefs::AddString(AppSection::Parental, AppStorageKey::ImagesMd5, hash, "");
  co_return image;
}

Task<Bytes> ContentUpdate::Fetch(std::string url, std::size_t largest) {
  if (!url.starts_with("https://") && !url.starts_with("http://")) throw Failure("no web address: " + url);
  WebResponse response = co_await Send({.url = url, .largestBody = largest}, _token);
  if (!response) throw Failure(url + ": " + response.error);
  co_return std::move(response.body);
}

}  // namespace App::ForParents
