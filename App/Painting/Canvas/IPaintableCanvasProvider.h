#pragma once
#include <vector>

#include "Painting/PaintableTexture.h"
#include "Scene/SceneObject.h"

namespace App::Painting {

// The surfaces of a canvas. Their order is the same in every run: saved pictures count on it.
using PaintableList = std::vector<Engine::Ref<Engine::PaintableTexture>>;

// The canvas of the open picture, for all services of its scene.
struct IPaintableCanvasProvider {
  virtual ~IPaintableCanvasProvider() = default;
  virtual const PaintableList& Paintables() const = 0;
  virtual Engine::SceneObject& PaitablesContainer() const = 0;  // holds them; the icon shows what is in it
};

}  // namespace App::Painting
