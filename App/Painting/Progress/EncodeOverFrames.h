#pragma once
#include <memory>

#include "Async/Task.h"
#include "Graphics/Texture.h"

namespace App::Painting {

using namespace Engine;

// What was just read from the graphics device, as PNG: by a worker, which also gives back the memory, as that
// takes long for so much. Cancelled when the device has forgotten its pictures: this one may be ruined.
Task<Bytes> Encode(std::shared_ptr<const Image> picture);
// The same. Each frame reads a part from the graphics device, so that none is held up; when no frames come
// any more, all is read at once. What a child paints on is copied first: nobody may change it meanwhile.
Task<Bytes> EncodeOverFrames(Shared<Texture> picture);

}  // namespace App::Painting
