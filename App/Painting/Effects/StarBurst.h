#pragma once
#include "Graphics/ParticleSettings.h"

namespace App::Painting {

// Stars and sparkles that burst out once, as many as said: how the app celebrates.
void MakeStarBurst(Engine::ParticleSettings& settings, int least, int most);

}  // namespace App::Painting
