#include "App/Painting/Progress/MandalaSnapshotService.h"

#include "App/Painting/Progress/TakePhoto.h"
#include "Core/Finally.h"

namespace App::Painting {

using namespace Engine;

namespace {

constexpr int SizeOfIcon = 512;
constexpr Vec2 AwayFromTheScene{130, 130};

}  // namespace

// Both go back at once: the child may still see the canvas.
Image MandalaSnapshotService::GetSnapshot(const std::string&, SceneObject& character) {
  Transform &canvas = character.Place(), &camera = _snapCamera.Place();
  const Finally back([&, canvasPlace = canvas.Position(), cameraPlace = camera.Position()] {
    canvas.SetPosition(canvasPlace);
    camera.SetPosition(cameraPlace);
  });
  canvas.SetPosition(AwayFromTheScene);
  camera.SetPosition(AwayFromTheScene);
  if (!_target) _target = MakeShared<RenderTarget>(SizeOfIcon, SizeOfIcon);
  return TakePhoto(_snapCamera, *_target);
}

}  // namespace App::Painting
