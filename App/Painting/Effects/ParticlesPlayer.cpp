#include "App/Painting/Effects/ParticlesPlayer.h"

#include <algorithm>

#include "Async/Waits.h"
#include "Input/EventSystem.h"
#include "Scene/Layers.h"
#include "UI/Image.h"

namespace App::Painting {

using namespace Engine;

namespace {

constexpr double ParticleSoundTimeout = 0.5;

bool IsOverInterface(Vec2 position) {
  const EventSystem* events = EventSystem::Current();
  std::vector<RaycastHit> hits;
  if (events) events->RaycastAll(position, hits);
  return std::ranges::any_of(hits, [](const RaycastHit& hit) { return hit.object->Layer() == Layer::UI; });
}

}  // namespace

void ParticlesPlayer::OnCreated() {
  if (!manualSubscription) SubscriptToReleaseEvent();
}

void ParticlesPlayer::SubscriptToReleaseEvent() {
  drawingStateProvider_->OnRelease.Add(*this, &ParticlesPlayer::PlayParticles);
}

void ParticlesPlayer::UnsubscribeFromReleaseEvent() {
  drawingStateProvider_->OnRelease.Remove(*this, &ParticlesPlayer::PlayParticles);
}

void ParticlesPlayer::PlayParticles(Vec2 position) {
  if (IsOverInterface(position)) return;
  effectOnRelease->Place().SetPosition(Vec3(camera->ToWorld(position)));
  effectOnRelease->Play();
  if (soundOnCooldown_) return;
  commonSounds_->PlaySound_Chimes();
  ParticleSoundTimer().Forget();
}

Task<> ParticlesPlayer::ParticleSoundTimer() {
  soundOnCooldown_ = true;
  co_await Delay(ParticleSoundTimeout, Lifetime());
  soundOnCooldown_ = false;
}

ParticlesPlayer& AddReleaseParticles(SceneObject& parent, Camera& camera) {
  ParticlesPlayer* player = nullptr;
  parent.AddChild("ReleaseParticles", [&](SceneObject& object) {
    auto& effect = object.AddComponent<ParticleSystem>();
    effect.playsAtOnce = false;
    effect.SetSortingOrder(1000);
    ParticleSettings& settings = effect.particles.settings;
    settings.loops = false;
    settings.inWorld = true;
    settings.rate = 0;
    settings.bursts = {{0, 14, 18}};
    settings.shape = FromCircle{0.2f};
    settings.lifetime = {0.5f, 0.9f};
    settings.speed = {1.5f, 4};
    settings.size = {0.25f, 0.6f};
    settings.spin = {-180, 180};
    settings.gravity = {0, -4};
    settings.startColor = Color::Hex(0xFFD84D);
    settings.startColorTo = Color::Hex(0xFF8AC4);
    settings.sizeOverLife = Curve::Line(1, 0);
    settings.sprites = {UI::SpriteNamed("UI/Star"), UI::SpriteNamed("UI/Sparkle")};
    player = &object.AddComponent<ParticlesPlayer>();
    player->effectOnRelease = effect;
    player->camera = camera;
  });
  return *player;
}

}  // namespace App::Painting
