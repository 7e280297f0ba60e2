#pragma once
#include "Core/Random.h"
#include "Graphics/ParticleSettings.h"

namespace Engine {

// Somewhere on the shape, in the emitter's space.
ParticleStart StartOn(const EmissionShape& shape, Random& random);

}  // namespace Engine
