#pragma once
#include "Graphics/Camera.h"

namespace App::StarsDrawing {

// The whole character in its sky, as a square icon.
class StarsDrawingSnapshotService {
 public:
  explicit StarsDrawingSnapshotService(Engine::Camera& snapshotCamera) : _snapshotCamera(snapshotCamera) {}
  Engine::Image GetSnapshot(Engine::SceneObject& character);

 private:
  Engine::Camera& _snapshotCamera;
};

}  // namespace App::StarsDrawing
