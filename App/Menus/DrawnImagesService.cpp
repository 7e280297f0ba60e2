#include "App/Menus/DrawnImagesService.h"

#include "Async/Background.h"
#include "Async/Waits.h"
#include "Core/Log.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Storage/SafeName.h"

namespace App::Menus {

using namespace Engine;

namespace {

constexpr int MaxAttempts = 3;
constexpr double SecondsBetweenAttempts = 0.1;  // longer each time

// Names come from the downloaded catalogue. None when they could lead anywhere else.
Path PictureOf(const std::string& worldName, const std::string& levelName) {
  if (!IsSafeName(worldName) || !IsSafeName(levelName)) return {};
  return Folders::Current().Persistent() / worldName / (levelName + ".png");
}
Path ProgressOf(const std::string& worldName, const std::string& levelName) {
  const Path picture = PictureOf(worldName, levelName);
  return picture.empty() ? picture : picture.parent_path() / "atlas" / picture.filename();
}
// None when it can't be read.
Task<Bytes> ReadBytes(Path file, CancellationToken token) {
  try {
    co_return co_await Files::ReadInBackground(file, token);
  } catch (const Failure& failure) {
    Log::Warning(failure.what());
  }
  co_return Bytes();
}
void DeleteIfAny(const Path& file) {
  if (!file.empty()) Files::Delete(file);
}

}  // namespace

Task<Shared<Sprite>> DrawnImagesService::TryGetDrawnImageAsync(std::string worldName, std::string levelName,
                                                               CancellationToken token) {
  return LoadImageFromPathAsync(PictureOf(worldName, levelName), token);
}

bool DrawnImagesService::HasDrawnImage(const std::string& worldName, const std::string& levelName) const {
  return HasDrawnImage(PictureOf(worldName, levelName));
}

bool DrawnImagesService::HasDrawnImage(const Path& path) const {
  return !path.empty() && Files::Exists(path);
}

void DrawnImagesService::DeleteDrawnImage(const std::string& worldName, const std::string& levelName) {
  DeleteIfAny(PictureOf(worldName, levelName));
}

void DrawnImagesService::DeleteProgressOfDrawnImage(const std::string& worldName,
                                                    const std::string& levelName) {
  DeleteIfAny(ProgressOf(worldName, levelName));
}

Task<Shared<Sprite>> DrawnImagesService::LoadImageFromPathAsync(Path path, CancellationToken token) {
  if (!HasDrawnImage(path)) co_return nullptr;
  Bytes bytes = co_await TryLoadBytesAsync(path, token, MaxAttempts);
  if (bytes.empty()) co_return nullptr;
  const Shared<Texture> texture = co_await Decode(path, std::move(bytes), token);
  if (!texture) co_return nullptr;
  co_return sprites_.emplace_back(MakeShared<Sprite>(texture, SpriteOptions{.name = path.string()}));
}

Task<Shared<Texture>> DrawnImagesService::LoadTextureFromPathAsync(Path path, CancellationToken token) {
  if (!HasDrawnImage(path)) co_return nullptr;
  Bytes bytes = co_await TryLoadBytesAsync(path, token, 1);
  if (bytes.empty()) co_return nullptr;
  co_return co_await Decode(path, std::move(bytes), token);
}

Task<Bytes> DrawnImagesService::TryLoadBytesAsync(Path path, CancellationToken token, int maxAttempts) {
  for (int attempt = 1; attempt <= maxAttempts; ++attempt) {
    Bytes bytes = co_await ReadBytes(path, token);
    if (!bytes.empty()) co_return bytes;
    co_await Delay(attempt * SecondsBetweenAttempts, token);
  }
  Log::Error("File " + path.string() + " exist but bytes is null or empty");
  co_return Bytes();
}

Task<Shared<Texture>> DrawnImagesService::Decode(Path path, Bytes bytes, CancellationToken token) {
  try {
    const Image image = co_await RunInBackground([bytes = std::move(bytes)] { return DecodeImage(bytes); });
    token.ThrowIfCancelled();
    const auto texture = MakeShared<Texture>(image);
    texture->SetName(path.string());
    co_return textures_.emplace_back(texture);
  } catch (const Failure&) {
    Log::Error("Can not do texture.LoadImage for " + path.string());
  }
  co_return nullptr;
}

void DrawnImagesService::ClearCollection() {
  for (const auto& sprite : std::exchange(sprites_, {}))
    if (sprite) sprite->Destroy();
  for (const auto& texture : std::exchange(textures_, {}))
    if (texture) texture->Destroy();
}

}  // namespace App::Menus
