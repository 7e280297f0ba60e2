#include "App/Tools/Shine/ShineToolDataProvider.h"

#include "Async/Background.h"
#include "Core/Log.h"

namespace App::Tools {
namespace {

// The first colour is the ground's, the others are those of the layers above it.
Image MakeGlitter(const ShineToolAssetsConfiguration& assets, const std::vector<Color>& colors) {
  if (colors.size() <= assets.shineTextures.size()) throw Failure("it has too few colours");
  std::vector<PaletteUtils::Layer> layers;
  for (std::size_t i = 0; i < assets.shineTextures.size(); ++i)
    layers.push_back({assets.shineTextures[i], colors.at(i + 1)});
  for (const Image& picture : assets.preColoredShineTextures) layers.push_back({picture, {}});
  return PaletteUtils::Blend(colors.at(0), layers);
}

}  // namespace

Task<> ShineToolDataProvider::InitializeAsync() {
  std::vector<std::string> keys;
  for (const Swatch& shine : _assets.items) keys.push_back(KeyOf(shine));
  if (!PaletteUtils::IsShineTexturesReady(keys)) co_await CreateMissingAsync(co_await _assets.Load());
}

// One after the other: each takes much memory while it is made.
Task<> ShineToolDataProvider::CreateMissingAsync(Assets assets) {
  for (const Swatch& shine : assets->shineToolItems)
    if (!PaletteUtils::IsShineTexturesReady({KeyOf(shine)}))
      co_await CreateAndCacheTextureAsync(assets, shine);
}

Task<> ShineToolDataProvider::CreateAndCacheTextureAsync(Assets assets, Swatch shine) {
  const auto make = [assets, colors = shine.shineColors] { return MakeGlitter(*assets, colors); };
  try {
    co_await PaletteUtils::SaveTexture(co_await RunInBackground(make), KeyOf(shine));
  } catch (const Failure& failure) {
    Log::Error(KeyOf(shine) + " can't be made: " + failure.what());
  }
}

Task<> ShineToolDataProvider::PrepareShinesAsync() {
  const int use = _use;
  const Assets assets = co_await _assets.Load();
  co_await CreateMissingAsync(assets);
  std::vector<Task<>> loads;
  for (const Swatch& shine : assets->shineToolItems)
    loads.push_back(LoadTextureFromDiskAsync(assets, shine, use));
  co_await WhenAll(loads);
}

Task<> ShineToolDataProvider::LoadTextureFromDiskAsync(Assets assets, Swatch shine, int use) {
  const std::string key = KeyOf(shine);
  Shared<Texture> texture = co_await PaletteUtils::TryGetTextureAsync(key);
  if (!texture) {
    co_await CreateAndCacheTextureAsync(assets, shine);
    texture = co_await PaletteUtils::TryGetTextureAsync(key);
  }
  if (!texture || use != _use) co_return;
  _combinedSprites[shine.id] = PaletteUtils::CreateSprite(texture);
}

Shared<Sprite> ShineToolDataProvider::TryGetShineColorIcon(int id) const {
  const auto found = _combinedSprites.find(id);
  return found == _combinedSprites.end() ? nullptr : found->second;
}

}  // namespace App::Tools
