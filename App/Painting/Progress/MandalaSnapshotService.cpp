#include "App/Painting/Progress/MandalaSnapshotService.h"

#include "Core/Finally.h"

namespace App::Painting {

using namespace Engine;

namespace {

constexpr int SizeOfIcon = 512;
constexpr Vec2 AwayFromTheScene{130, 130};

Image WithoutAlpha(const Image& image) {
  Image opaque(image.width, image.height, 3);
  const std::uint8_t* from = image.bytes.data();
  for (auto to = opaque.bytes.begin(); to != opaque.bytes.end(); to += 3, from += 4) std::copy_n(from, 3, to);
  return opaque;
}

}  // namespace

// Both go back at once: the child may still see the canvas.
Image MandalaSnapshotService::GetSnapshot(const std::string&, SceneObject& character) {
  Transform &canvas = character.Place(), &camera = snapCamera_.Place();
  const Finally back([&, canvasPlace = canvas.Position(), cameraPlace = camera.Position()] {
    canvas.SetPosition(canvasPlace);
    camera.SetPosition(cameraPlace);
  });
  canvas.SetPosition(AwayFromTheScene);
  camera.SetPosition(AwayFromTheScene);
  if (!target_) target_ = MakeShared<RenderTarget>(SizeOfIcon, SizeOfIcon);
  snapCamera_.RenderInto(*target_);
  return WithoutAlpha(target_->GetTexture()->Read());
}

}  // namespace App::Painting
