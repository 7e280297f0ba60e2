#include "App/Tools/Shine/ShineToolAssetsConfiguration.h"

#include "Async/Background.h"
#include "Storage/Content.h"
#include "Storage/Files.h"

namespace App::Tools {
namespace {

Task<std::vector<Image>> LoadImages(std::vector<std::string> names) {
  const Path folder = Content::Root() / "Sprites";
  return RunInBackground([folder, names = std::move(names)] {
    std::vector<Image> images;
    for (const std::string& name : names)
      images.push_back(DecodeImage(Files::Read(folder / (name + ".png"))));
    return images;
  });
}

}  // namespace

Task<std::shared_ptr<const ShineToolAssetsConfiguration>> ShineToolAssetsConfigurationProvider::Load() const {
  const auto assets = std::make_shared<ShineToolAssetsConfiguration>();
  assets->shineToolItems = items;
  const Task<std::vector<Image>> colored = LoadImages(preColoredLayers), plain = LoadImages(layers);
  assets->preColoredShineTextures = co_await colored;
  assets->shineTextures = co_await plain;
  co_return assets;
}

}  // namespace App::Tools
