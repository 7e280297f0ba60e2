#pragma once
#include <memory>

#include "Async/Task.h"
#include "Painting/PaintableTexture.h"

namespace App::Painting {

struct SurfacePixels {
  std::shared_ptr<const Engine::Image> image;  // shared: copying it would hold up a frame
  std::uint64_t version = 0;                   // of the surface
};

// A part in each frame, so that none is held up. A surface that changes meanwhile is read at once instead.
Engine::Task<SurfacePixels> ReadSurface(Engine::Ref<Engine::PaintableTexture> surface,
                                        Engine::CancellationToken token);

}  // namespace App::Painting
