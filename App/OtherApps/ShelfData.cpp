#include "App/OtherApps/ShelfData.h"

#include <algorithm>

#include "App/OtherApps/ShelfConfig.h"
#include "App/OtherApps/ShelfExtensions.h"
#include "App/Shell/Context.h"
#include "Async/Waits.h"
#include "Core/Log.h"
#include "Net/WebRequest.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Storage/Json.h"
#include "Storage/Preferences.h"
#include "Storage/SafeName.h"
#include "Toolkit/Languages/Locale.h"
#include "Toolkit/Pictures/LoadPNG.h"

namespace App::OtherApps {
namespace {

constexpr std::size_t LargestText = 1 << 20, LargestPicture = 8 << 20;

std::string GetFileNameFromUrl(const std::string& url) { return url.substr(url.rfind('/') + 1); }

bool IsCached(const std::string& name) { return Files::Exists(ShelfData::GetShelfFilePath(name)); }

// Names from outside may only lead to files in the shelf's folder.
bool IsSound(const ShelfItemInfo& app) {
  return IsSafeName(app.bundleId) && IsSafePath(app.icon) && IsSafePath(app.banner);
}

ShelfItems ItemsOf(const ContentJson& content) {
  ShelfItems items;
  for (const ShelfItemInfo& app : content.apps) {
    if (!IsSound(app)) {
      Log::Warning("The shelf can't show \"" + app.bundleId + "\"");
      continue;
    }
    items.push_back(std::make_shared<ShelfItemInfo>(app));
    items.back()->serverDefinedScore = app.score;
  }
  return items;
}

// None when the file is missing or isn't what it should be.
std::optional<ContentJson> ReadContent(const Path& file) try {
  const auto text = Files::ReadIfThere(file);
  return text ? std::optional(FromJson<ContentJson>(TextOf(*text))) : std::nullopt;
} catch (const Failure& why) {
  Log::Warning(file.filename().string() + ": Error: " + why.what());
  return std::nullopt;
}

// Until it comes.
Task<> Download(std::string url, Path file, std::size_t largest, CancellationToken token) {
  for (;;) {
    const WebResponse response = co_await Send({.url = url, .largestBody = largest, .toFile = file}, token);
    if (response) co_return;
    Log::Info(file.filename().string() + ": Error: " + response.error);
    co_await Delay(ShelfData::RetryDelay, token);
  }
}

}  // namespace

Path ShelfData::GetShelfFilePath(const std::string& name) {
  return Folders::Current().Persistent() / "shelf" / name;
}

void ShelfData::OnStart() {
  Ref<ShelfData>& instance = OfRun<Ref<ShelfData>>();
  if (instance) return;
  instance = *this;
  LocalizeMoreApps();
}

void ShelfData::LocalizeMoreApps() {
  _shelfLanguageCode = Toolkit::Locale::GetShortCode();
  badgeSprite = nullptr;
  isAllShelfItemsDownloaded = false;
  if (!ShelfConfig::Current().ShelfURL.empty()) LoadAsync(_loading.Restart()).Forget();
}

std::string ShelfData::GetShelfUrl(const std::string& languageCode) {
  return ShelfConfig::Current().ShelfURL + Shell::Context::PlatformString + "/" +
         ShelfExtensions::GetMetadataName() + "." + ShelfExtensions::GetLanguage(languageCode) + ".json";
}

Task<> ShelfData::LoadAsync(CancellationToken token) {
  const MetaJson meta = co_await DownloadMetaJson(token);
  const std::string name = GetFileNameFromUrl(meta.data);
  if (meta.md5.empty() || meta.root.empty() || !IsSafeName(name)) co_return Log::Warning("Invalid JSON");
  const Path file = GetShelfFilePath(name);
  const bool isKnown = Preferences::Current().GetString("shelf-hash") == meta.md5;
  std::optional<ContentJson> content = isKnown ? ReadContent(file) : std::nullopt;
  if (!content) {
    co_await Download(meta.data, file, LargestText, token);
    content = ReadContent(file);
  }
  if (content) co_await DownloadAppContents(meta, *content, token);
}

// Where the language has none, the English ones are taken.
Task<MetaJson> ShelfData::DownloadMetaJson(CancellationToken token) {
  std::string url = GetShelfUrl(_shelfLanguageCode);
  const std::string english = GetShelfUrl("en");
  for (;;) {
    const WebResponse response = co_await Send({.url = url, .largestBody = LargestText}, token);
    const std::string text = response.Text();
    if (response && !text.empty() && text.find("Not Found") == std::string::npos)
      co_return FromJson<MetaJson>(text);
    Log::Info("The shelf's metadata: Error: " + response.error);
    const bool isMissing = response || response.result == WebResult::ProtocolError;
    const bool isFirstFallback = isMissing && std::exchange(url, isMissing ? english : url) != english;
    if (!isFirstFallback) co_await Delay(RetryDelay, token);
  }
}

Task<> ShelfData::DownloadAppContents(MetaJson meta, ContentJson content, CancellationToken token) {
  const ShelfItems items = ItemsOf(content);
  ShelfRotation::Current().Take(items, meta.md5);
  if (IsSafePath(content.badge)) {
    co_await DownloadImageAndSave(meta.root, content.badge, token);  // it may have changed under its name
    if (const auto badge = Toolkit::LoadPNG(GetShelfFilePath(content.badge)))
      badgeSprite = MakeShared<Sprite>(badge);
  }
  for (const ShelfItem& app : items)
    for (const std::string& name : {app->banner, app->icon})
      if (!IsCached(name)) co_await DownloadImageAndSave(meta.root, name, token);
  CheckToShowShelf();
}

Task<> ShelfData::DownloadImageAndSave(std::string root, std::string name, CancellationToken token) {
  return Download(root + "/" + name, GetShelfFilePath(name), LargestPicture, token);
}

void ShelfData::CheckAppIconsExist() {
  const ShelfItems& apps = ShelfRotation::Current().apps;
  isAllShelfItemsDownloaded =
      !apps.empty() && std::ranges::all_of(apps, [](const ShelfItem& app) { return IsCached(app->icon); });
}

void ShelfData::CheckAppsCanBeOpened() {
  canShowShelf = std::ranges::any_of(ShelfRotation::Current().apps,
                                     [](const ShelfItem& app) { return !IsInstalled(*app); });
}

}  // namespace App::OtherApps
