#pragma once
#include "App/Painting/Progress/ISnapshotService.h"
#include "Graphics/Camera.h"

namespace App::StarsDrawing {

// The whole character in its sky, as a square icon.
class StarsDrawingSnapshotService : public Painting::ISnapshotService {
 public:
  explicit StarsDrawingSnapshotService(Engine::Camera& snapshotCamera) : _snapshotCamera(snapshotCamera) {}
  Engine::Image GetSnapshot(const std::string& level, Engine::SceneObject& character) override;

 private:
  Engine::Camera& _snapshotCamera;
};

}  // namespace App::StarsDrawing
