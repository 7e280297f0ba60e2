#include "App/Game/Effects/CorrectSetParticlesEffect.h"

#include "Async/Waits.h"

namespace App::Game {

Task<> CorrectSetParticlesEffect::PlayAnimationAsync(float delay, CancellationToken token) {
  co_await Delay(delay, token);
  if (!particleSystem) co_return;
  particleSystem->Play();
  const auto stopping = token.OnCancel([system = Ref<ParticleSystem>(particleSystem)] {
    if (system) system->Stop();
  });
  co_await Delay(waitDuration, token);
}

void CorrectSetParticlesEffect::OnDestroyed() {
  if (particleSystem) particleSystem->Stop();
}

}  // namespace App::Game
