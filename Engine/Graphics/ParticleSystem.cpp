#include "Graphics/ParticleSystem.h"

#include "Core/Time.h"

namespace Engine {

void ParticleSystem::Play() {
  for (ParticleSystem* system : Object().GetComponentsInChildren<ParticleSystem>()) system->particles.Play();
}

void ParticleSystem::Stop() {
  for (ParticleSystem* system : Object().GetComponentsInChildren<ParticleSystem>()) system->particles.Stop();
}

void ParticleSystem::Clear() {
  for (ParticleSystem* system : Object().GetComponentsInChildren<ParticleSystem>()) system->particles.Clear();
}

void ParticleSystem::OnEnabled() {
  Renderer::OnEnabled();
  if (playsAtOnce) particles.Play();
}

void ParticleSystem::OnDisabled() {
  particles.Stop();
  particles.Clear();
  Renderer::OnDisabled();
}

void ParticleSystem::OnLateUpdate() { particles.Step(Time::Delta(), Place().ToWorld()); }

}  // namespace Engine
