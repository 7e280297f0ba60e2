#include "App/Tools/Shine/PaletteUtils.h"

#include <algorithm>
#include <cmath>

#include "Async/Background.h"
#include "Core/Log.h"
#include "Graphics/ArrivingTextures.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Storage/Png.h"

namespace App::Tools::PaletteUtils {
namespace {

Path FileOf(const std::string& key) { return Folders::Current().Persistent() / key; }

void LogMissing(const std::string& key) {
  Log::Info("ShineTexture with key = " + key + " - does not exist.");
}

Color PixelAt(const Image& picture, std::size_t index) {
  const std::uint8_t* p = picture.bytes.data() + index * std::size_t(picture.channels);
  const auto part = [&](int i) { return float(p[i]) / 255; };
  return {part(0), part(1), part(2), picture.channels == 4 ? part(3) : 1};
}

std::size_t CountOf(const Image& picture) { return std::size_t(picture.width) * picture.height; }

}  // namespace

Color GetBlendedColor(Color base, Color added) {
  const float below = base.a * (1 - added.a);
  const auto blend = [&](float low, float high) { return high * added.a + low * below; };
  return {blend(base.r, added.r), blend(base.g, added.g), blend(base.b, added.b), added.a + below};
}

Image Blend(Color ground, const std::vector<Layer>& layers) {
  const Image& first = layers.at(0).picture;
  for (const Layer& layer : layers)
    if (CountOf(layer.picture) != CountOf(first)) throw Failure("its layers have different sizes");
  Image image(first.width, first.height, 3);
  std::uint8_t* out = image.bytes.data();
  for (std::size_t i = 0; i < CountOf(first); ++i) {
    Color pixel = ground;
    for (const Layer& layer : layers) {
      const Color added = PixelAt(layer.picture, i);
      pixel = GetBlendedColor(pixel, layer.color ? layer.color->WithAlpha(added.a) : added);
    }
    for (const float part : {pixel.r, pixel.g, pixel.b})
      *out++ = std::uint8_t(std::lround(Clamp01(part) * 255));
  }
  return image;
}

Task<> SaveTexture(Image image, std::string key) {
  const Path path = FileOf(key);
  try {
    co_await RunInBackground([image = std::move(image), path] { Files::Write(path, EncodePng(image)); });
    Log::Info("Texture saved at " + path.string());
  } catch (const Failure& failure) {
    Log::Error("Failed to write texture to file at " + path.string() + ". Exception: " + failure.what());
  }
}

bool IsShineTexturesReady(const std::vector<std::string>& keys) {
  const auto missing =
      std::ranges::find_if_not(keys, [](const auto& key) { return Files::IsKnownToExist(FileOf(key)); });
  if (missing == keys.end()) return true;
  LogMissing(*missing);
  return false;
}

Task<Shared<Texture>> TryGetTextureAsync(std::string key) {
  const Path path = FileOf(key);
  if (!Files::IsKnownToExist(path)) {
    LogMissing(key);
    co_return nullptr;
  }
  Bytes file;
  try {
    file = co_await Files::ReadInBackground(path);
  } catch (const Failure& failure) {
    Log::Error("Failed to read texture file at " + path.string() + ". Exception: " + failure.what());
    co_return nullptr;
  }
  try {
    const auto picture =
        co_await RunInBackground([file = std::move(file), key] { return PictureFile::Open(file, key); });
    co_return PrepareTexture(ArrivingTextures::Make(picture, key));
  } catch (const Failure&) {
    Log::Warning("Cannot load texture with key = " + key);
    co_return nullptr;
  }
}

Shared<Texture> PrepareTexture(Shared<Texture> texture) {
  texture->SetWrap(Wrap::Repeat);
  return texture;
}

Shared<Sprite> CreateSprite(Shared<Texture> texture) { return MakeShared<Sprite>(std::move(texture)); }

}  // namespace App::Tools::PaletteUtils
