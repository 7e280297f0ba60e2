#pragma once
#include <string>

#include "Scene/SceneObject.h"
#include "Storage/Image.h"

namespace App::Painting {

// Photographs an object with all that is below it.
struct ISnapshotService {
  virtual ~ISnapshotService() = default;
  virtual Engine::Image GetSnapshot(const std::string& level, Engine::SceneObject& character) = 0;
};

}  // namespace App::Painting
