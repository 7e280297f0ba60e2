#pragma once
#include "App/Game/Touch/DrawingStateProvider.h"
#include "App/Sounds/CommonSounds.h"
#include "Graphics/Camera.h"
#include "Graphics/ParticleSystem.h"

namespace App::Painting {

// A burst of sparkles with a chime where a finger is lifted from the painting.
class ParticlesPlayer : public Engine::Component {
 public:
  Engine::Required<Engine::ParticleSystem> effectOnRelease{*this, "effectOnRelease"};
  Engine::Required<Engine::Camera> camera{*this, "camera"};
  bool manualSubscription = false;  // true: it doesn't play before SubscribeToReleaseEvent is called

  void SubscribeToReleaseEvent();
  void UnsubscribeFromReleaseEvent();
  void PlayParticles(Engine::Vec2 position);  // screen pixels

  void OnCreated() override;

 private:
  Engine::Task<> ParticleSoundTimer();

  Engine::Needs<Game::IDrawingStateProvider> _drawingStateProvider{*this};
  Engine::Needs<Sounds::CommonSounds> _commonSounds{*this};
  bool _soundOnCooldown = false;
};

ParticlesPlayer& AddReleaseParticles(Engine::SceneObject& parent, Engine::Camera& camera);

}  // namespace App::Painting
