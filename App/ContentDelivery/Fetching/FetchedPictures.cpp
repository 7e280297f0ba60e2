#include "App/ContentDelivery/Fetching/FetchedPictures.h"

#include "App/ContentDelivery/Fetching/Bounds.h"
#include "Async/Background.h"
#include "Core/Run.h"
#include "Storage/CountPixels.h"
#include "Storage/Files.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

struct Unusable {
  std::set<std::string> urls;
};

// True when nothing is left in it.
bool RemoveAllBut(const std::set<Path>& files, const Path& folder) {
  for (const Path& file : Files::List(folder))
    if (!files.contains(file)) Files::Delete(file);
  for (const Path& below : Files::ListFolders(folder))
    if (RemoveAllBut(files, below)) Files::Delete(below);
  return Files::List(folder).empty() && Files::ListFolders(folder).empty();
}

}  // namespace

Task<std::optional<Image>> FetchedPictures::Read(Path file, CancellationToken token) {
  if (!Files::Exists(file)) co_return std::nullopt;
  Bytes content = co_await Files::ReadInBackground(file, token);
  try {
    co_return co_await Decode(std::move(content), token);
  } catch (const Failure& why) {
    token.ThrowIfCancelled();
    Log::Warning("The kept picture " + file.filename().string() + " is removed: " + why.what());
  }
  Files::Delete(file);
  co_return std::nullopt;
}

Task<std::optional<Image>> FetchedPictures::Download(std::string url, Path file, CancellationToken token) {
  if (_isFull || OfRun<Unusable>().urls.contains(url)) co_return std::nullopt;
  try {
    const Bytes content = co_await FetchPictureFile(url, token);
    Image image = co_await Decode(content, token);
    co_await Files::WriteInBackground(file, content, token);
    co_return std::move(image);
  } catch (const NotDelivered&) {
    throw;
  } catch (const Failure& why) {
    token.ThrowIfCancelled();
    Log::Warning("The picture " + url + " is skipped: " + why.what());
    if (dynamic_cast<const StorageFull*>(&why))
      _isFull = true;
    else
      OfRun<Unusable>().urls.insert(url);
  }
  co_return std::nullopt;
}

Task<Image> FetchedPictures::Decode(Bytes file, CancellationToken token) {
  const auto pixels = CountPixels(file);
  if (!pixels) throw Failure("it is no picture");
  Bounds::Check(*pixels, Bounds::PicturePixels, "pixels");
  TakeRoom(file.size(), *pixels);
  Image image = co_await RunInBackground([file = std::move(file)] { return DecodeImage(file); });
  token.ThrowIfCancelled();
  co_return std::move(image);
}

void FetchedPictures::TakeRoom(std::size_t bytes, std::size_t pixels) {
  if (_bytes + bytes > Bounds::BytesInAll || _pixels + pixels > Bounds::PixelsInAll) {
    _isFull = true;
    throw StorageFull("the pictures of its list take all the room that they have");
  }
  _bytes += bytes;
  _pixels += pixels;
}

Task<> KeepOnly(std::set<Path> files, Path folder, CancellationToken token) {
  co_await RunInBackground([files, folder] { RemoveAllBut(files, folder); });
  token.ThrowIfCancelled();
}

}  // namespace App::ContentDelivery
