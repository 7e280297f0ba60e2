#include "App/Painting/Effects/ParticlesPlayer.h"

#include "App/Painting/Effects/StarBurst.h"
#include "Async/Waits.h"

namespace App::Painting {

using namespace Engine;

namespace {

constexpr double ParticleSoundTimeout = 0.5;

}  // namespace

void ParticlesPlayer::OnCreated() {
  if (!manualSubscription) SubscribeToReleaseEvent();
}

void ParticlesPlayer::SubscribeToReleaseEvent() {
  _drawingStateProvider->onRelease.Add(*this, &ParticlesPlayer::PlayParticles);
}

void ParticlesPlayer::UnsubscribeFromReleaseEvent() {
  _drawingStateProvider->onRelease.Remove(*this, &ParticlesPlayer::PlayParticles);
}

void ParticlesPlayer::PlayParticles(Vec2 position) {
  if (Game::IsOverInterface(position)) return;
  effectOnRelease->Place().SetPosition(Vec3(camera->ToWorld(position)));
  effectOnRelease->Play();
  if (_soundOnCooldown) return;
  _commonSounds->PlaySound_Chimes();
  ParticleSoundTimer().Forget();
}

Task<> ParticlesPlayer::ParticleSoundTimer() {
  _soundOnCooldown = true;
  co_await Delay(ParticleSoundTimeout, Lifetime());
  _soundOnCooldown = false;
}

ParticlesPlayer& AddReleaseParticles(SceneObject& parent, Camera& camera) {
  ParticlesPlayer* player = nullptr;
  parent.AddChild("ReleaseParticles", [&](SceneObject& object) {
    auto& effect = object.AddComponent<ParticleSystem>();
    effect.playsAtOnce = false;
    effect.SetSortingOrder(1000);
    ParticleSettings& settings = effect.particles.settings;
    MakeStarBurst(settings, 14, 18);
    settings.inWorld = true;
    settings.shape = FromCircle{0.2f};
    settings.lifetime = {0.5f, 0.9f};
    settings.speed = {1.5f, 4};
    settings.gravity = {0, -4};
    player = &object.AddComponent<ParticlesPlayer>();
    player->effectOnRelease = effect;
    player->camera = camera;
  });
  return *player;
}

}  // namespace App::Painting
