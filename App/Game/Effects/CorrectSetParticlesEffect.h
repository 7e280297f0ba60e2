#pragma once
#include "Async/Task.h"
#include "Graphics/ParticleSystem.h"

namespace App::Game {

using namespace Engine;

// A burst that comes a little after its cause. When it is cancelled, no new particles come.
class CorrectSetParticlesEffect : public Component {
 public:
  Required<ParticleSystem> _particleSystem{*this, "_particleSystem"};
  float _waitDuration = 0.8f;

  Task<> PlayAnimationAsync(float delay, CancellationToken token);
  ParticleSystem& GetParticleSystem() const { return *_particleSystem; }

  void OnDestroyed() override;
};

}  // namespace App::Game
