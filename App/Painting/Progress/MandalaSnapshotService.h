#pragma once
#include "App/Painting/Progress/ISnapshotService.h"
#include "Graphics/Camera.h"

namespace App::Painting {

// The middle of a canvas as a square icon.
class MandalaSnapshotService : public Painting::ISnapshotService {
 public:
  explicit MandalaSnapshotService(Engine::Camera& snapCamera) : snapCamera_(snapCamera) {}
  Engine::Image GetSnapshot(const std::string& level, Engine::SceneObject& character) override;

 private:
  Engine::Camera& snapCamera_;
  Engine::Shared<Engine::RenderTarget> target_;
};

}  // namespace App::Painting
