#pragma once
#include "App/Painting/Progress/ISnapshotService.h"
#include "App/Painting/Progress/TakePhoto.h"

namespace App::Painting {

// A square icon of a canvas: what the camera would see around its middle.
class SnapshotService : public ISnapshotService {
 public:
  explicit SnapshotService(Camera& snapCamera) : _snapCamera(snapCamera) {}

  Image GetSnapshot(const std::string& /*level*/, SceneObject& character) override {
    const Vec2 seen = Vec2{2, 2} * _snapCamera.size;
    return TakePhotoOf(character, Rect::Around(character.Place().Position().XY(), seen), _snapCamera,
                       SizeOfIcon);
  }

 private:
  static constexpr int SizeOfIcon = 512;

  Camera& _snapCamera;
};
using MandalaSnapshotService = SnapshotService;

}  // namespace App::Painting
