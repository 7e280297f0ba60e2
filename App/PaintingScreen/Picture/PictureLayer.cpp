#include "App/PaintingScreen/Picture/PictureLayer.h"

#include "Core/Failure.h"
#include "Graphics/ArrivingTextures.h"

namespace App::PaintingScreen {
namespace {

constexpr int Alpha = 3;
constexpr float Pixel = 0.01f;  // units

Outline ShapeOf(const Image& image) {
  const Vec2 middle = Vec2{float(image.width), float(image.height)} / 2 * Pixel;
  return TraceOutline({image.width, image.height, image.bytes.data() + Alpha, std::size_t(image.channels)})
      .Through(Affine::Of(-middle, 0, {Pixel, Pixel}));
}

AssetKind<PictureLayer>::Maker LoadLayer(const AssetFiles& files, const std::string& name) {
  Image image = DecodeImage(files.Read(name));
  if (image.channels <= Alpha) throw Failure(name + " has no transparency that could give it a shape");
  const Outline shape = ShapeOf(image);
  return [shape, file = std::make_shared<PictureFile>(std::move(image))] {
    return std::make_shared<PictureLayer>(MakeShared<Sprite>(ArrivingTextures::Make(file, "")), shape);
  };
}

}  // namespace

const AssetKind<PictureLayer>& KindOf(std::type_identity<PictureLayer>) {
  static const AssetKind<PictureLayer> kind{{""}, {".png"}, LoadLayer};
  return kind;
}

}  // namespace App::PaintingScreen
