#include "App/Tools/Trail/DrawingTrailEffect.h"

#include <utility>

#include "Async/Waits.h"
#include "Graphics/Camera.h"

namespace App::Tools {

DrawingTrailEffect::DrawingTrailEffect(Game::ISingleTouchInputController& input, IParticleProvider& particles,
                                       ToolDataHolder& toolDataHolder)
    : input_(input), particles_(particles), toolDataHolder_(toolDataHolder) {
  toolDataHolder.Updated.Add(*this, &DrawingTrailEffect::RefreshColor);
  input.OnTap.Add(*this, &DrawingTrailEffect::StartSpawn);
  input.OnRelease.Add(*this, &DrawingTrailEffect::HandleRelease);
}

void DrawingTrailEffect::Dispose() {
  if (!toolDataHolder_) return;
  toolDataHolder_->Updated.Remove(*this, &DrawingTrailEffect::RefreshColor);
  input_.OnTap.Remove(*this, &DrawingTrailEffect::StartSpawn);
  input_.OnRelease.Remove(*this, &DrawingTrailEffect::HandleRelease);
  toolDataHolder_ = nullptr;
}

void DrawingTrailEffect::StartSpawn() {
  ParticleSystem* trail = particles_.TryGetParticle();
  const Camera* camera = Camera::Main();
  if (!trail || !camera) return;
  trail_ = trail;
  trail->Stop();
  MoveToFinger();
  trail->Place().SetLocalScale(camera->size / 5.4f);
  EnableLater(trail_).Forget();
  isFollowing_ = true;
}

// So that the jump to the finger leaves no sparkles.
Task<> DrawingTrailEffect::EnableLater(Ref<ParticleSystem> trail) {
  co_await Delay(0.1, trail->Lifetime());
  trail->Object().SetActive(true);
  trail->Play();
}

void DrawingTrailEffect::MoveToFinger() {
  Vec2 finger;
  const Camera* camera = Camera::Main();
  if (trail_ && camera && input_.TryGetMostRecentTouchPosition(finger))
    trail_->Place().SetPosition(Vec3(camera->ToWorld(finger)));
}

void DrawingTrailEffect::Step() {
  if (isFollowing_) MoveToFinger();
}

void DrawingTrailEffect::RefreshColor() {
  if (std::exchange(isFollowing_, false)) StartSpawn();
}

}  // namespace App::Tools
