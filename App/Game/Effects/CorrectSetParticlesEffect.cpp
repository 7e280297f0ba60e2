#include "App/Game/Effects/CorrectSetParticlesEffect.h"

#include "Async/Waits.h"

namespace App::Game {

Task<> CorrectSetParticlesEffect::PlayAnimationAsync(float delay, CancellationToken token) {
  co_await Delay(delay, token);
  if (!_particleSystem) co_return;
  _particleSystem->Play();
  const auto stopping = token.OnCancel([system = Ref<ParticleSystem>(_particleSystem)] {
    if (system) system->Stop();
  });
  co_await Delay(_waitDuration, token);
}

void CorrectSetParticlesEffect::OnDestroyed() {
  if (_particleSystem) _particleSystem->Stop();
}

}  // namespace App::Game
