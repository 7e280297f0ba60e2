#pragma once
#include "Graphics/Camera.h"

namespace App::Painting {

// What the camera sees, without alpha.
Engine::Image TakePhoto(Engine::Camera& camera, Engine::RenderTarget& target);

}  // namespace App::Painting
