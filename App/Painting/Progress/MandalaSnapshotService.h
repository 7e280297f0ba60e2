#pragma once
#include "App/Painting/Progress/ISnapshotService.h"
#include "Graphics/Camera.h"

namespace App::Painting {

// The middle of a canvas as a square icon.
class MandalaSnapshotService : public Painting::ISnapshotService {
 public:
  explicit MandalaSnapshotService(Engine::Camera& snapCamera) : _snapCamera(snapCamera) {}
  Engine::Image GetSnapshot(const std::string& level, Engine::SceneObject& character) override;

 private:
  Engine::Camera& _snapCamera;
  Engine::Shared<Engine::RenderTarget> _target;
};

}  // namespace App::Painting
