#include "App/Tools/Trail/DrawingTrailEffect.h"

#include <utility>

#include "Async/Waits.h"
#include "Graphics/Camera.h"

namespace App::Tools {

DrawingTrailEffect::DrawingTrailEffect(Game::SingleTouchInputController& input, IParticleProvider& particles,
                                       ToolDataHolder& toolDataHolder)
    : _input(input), _particles(particles), _toolDataHolder(toolDataHolder) {
  toolDataHolder.updated.Add(*this, &DrawingTrailEffect::RefreshColor);
  input.onTap.Add(*this, &DrawingTrailEffect::StartSpawn);
  input.onRelease.Add(*this, &DrawingTrailEffect::HandleRelease);
}

void DrawingTrailEffect::Dispose() {
  if (!_toolDataHolder) return;
  _toolDataHolder->updated.Remove(*this, &DrawingTrailEffect::RefreshColor);
  _input.onTap.Remove(*this, &DrawingTrailEffect::StartSpawn);
  _input.onRelease.Remove(*this, &DrawingTrailEffect::HandleRelease);
  _toolDataHolder = nullptr;
}

void DrawingTrailEffect::StartSpawn() {
  ParticleSystem* trail = _particles.TryGetParticle();
  const Camera* camera = Camera::Main();
  if (!trail || !camera) return;
  _trail = trail;
  trail->Stop();
  MoveToFinger();
  trail->Place().SetLocalScale(camera->size / 5.4f);
  EnableLater(_trail).Forget();
  _isFollowing = true;
}

// Starts the trail a moment later, so that its jump to the finger leaves no sparkles.
Task<> DrawingTrailEffect::EnableLater(Ref<ParticleSystem> trail) {
  co_await Delay(0.1, trail->Lifetime());
  trail->Object().SetActive(true);
  trail->Play();
}

void DrawingTrailEffect::MoveToFinger() {
  Vec2 finger;
  const Camera* camera = Camera::Main();
  if (_trail && camera && _input.TryGetMostRecentTouchPosition(finger))
    _trail->Place().SetPosition(Vec3(camera->ToWorld(finger)));
}

void DrawingTrailEffect::Step() {
  if (_isFollowing) MoveToFinger();
}

void DrawingTrailEffect::RefreshColor() {
  if (std::exchange(_isFollowing, false)) StartSpawn();
}

}  // namespace App::Tools
