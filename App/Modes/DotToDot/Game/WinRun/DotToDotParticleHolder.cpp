#include "App/Modes/DotToDot/Game/WinRun/DotToDotParticleHolder.h"

#include "App/Modes/DotToDot/Game/Picture/DotToDotLayers.h"
#include "App/Painting/Effects/StarBurst.h"
#include "App/PaintingScreen/Page.h"
#include "Async/Waits.h"
#include "Motion/ObjectTweens.h"

namespace App::DotToDot {
namespace {

constexpr float TrailWidth = 0.45f;

}  // namespace

void DotToDotParticleHolder::SetColor(Color color) {
  mainSprite->SetColor(color);
  ParticleSettings& small = smallStarsParticle->particles.settings;
  small.startColor = color;
  small.startColorTo = Engine::Lerp(color, White, 0.5f);
  trail->colorAlong = Gradient({{0, color}}, {{0, 0.8f}, {1, 0}});
}

Task<> DotToDotParticleHolder::PlayParticlesAsync(Color startColor, CancellationToken token) {
  Object().SetActive(true);
  SetColor(startColor);
  Turn(0);
  trail->Clear();
  trail->width = TrailWidth;
  trail->isEmitting = false;
  SceneObject& star = mainSprite->Object();
  star.Place().SetLocalScale(0);
  star.SetActive(true);
  co_await ScaleTo(star, _settings.startScale, _settings.appearDuration).Ease(Ease::OutBack).End(token);
  token.ThrowIfCancelled();
  smallStarsParticle->Play();
  trail->isEmitting = true;
}

// The star spins faster and faster and grows, spins on evenly, then slows down and shrinks away. Its trail
// gets thinner with it, as the star has to hide the trail's blunt beginning.
void DotToDotParticleHolder::StartMovementAnimation(float duration) {
  constexpr float FirstTurns = -720;
  const float accelerating = _settings.accelerationPart * duration;
  const float slowing = _settings.decelerationPart * duration;
  const float steady = duration - accelerating - slowing;
  const float speed = 2 * FirstTurns / accelerating;  // degrees a second
  const float steadyEnd = FirstTurns + speed * steady, end = steadyEnd + speed * slowing / 2;
  const auto turn = [this](float degrees) { Turn(degrees); };
  const auto narrow = [this](float width) { trail->width = width; };
  SceneObject& star = mainSprite->Object();
  _tween.Kill();
  _tween =
      Sequence(*this)
          .Insert(0, ScaleTo(star, _settings.moveScale, accelerating).Ease(Ease::InOutQuad))
          .Insert(accelerating + steady, ScaleTo(star, 0.001f, slowing).Ease(Ease::InOutQuad))
          .Insert(accelerating + steady,
                  AnimateBetween(*this, narrow, TrailWidth, 0.0f, slowing).Ease(Ease::InOutQuad))
          .Insert(0, AnimateBetween(*this, turn, 0.0f, FirstTurns, accelerating).Ease(Ease::InQuad))
          .Insert(accelerating, AnimateBetween(*this, turn, FirstTurns, steadyEnd, steady).Ease(Ease::Linear))
          .Insert(accelerating + steady,
                  AnimateBetween(*this, turn, steadyEnd, end, slowing).Ease(Ease::OutQuad));
}

Task<> DotToDotParticleHolder::PlayBangParticlesAsync(CancellationToken token) {
  smallStarsParticle->Stop();
  bangParticle->Play();
  mainSprite->Object().SetActive(false);
  co_await Delay(bangParticle->particles.settings.lifetime.to, token);
  Object().SetActive(false);
}

DotToDotParticleHolder& AddStar(SceneObject& page) {
  const auto addParticles = [](SceneObject& star, const std::string& name) -> ParticleSystem& {
    auto& system = star.AddChild(name).AddComponent<ParticleSystem>();
    system.playsAtOnce = false;
    system.SetSortingOrder(DotToDotLayers::Star);
    Painting::MakeStarBurst(system.particles.settings, 30, 40);
    system.particles.settings.inWorld = true;
    return system;
  };
  SceneObject& object = page.AddChild("Star", [&](SceneObject& star) {
    star.SetActive(false);
    auto& self = star.AddComponent<DotToDotParticleHolder>();
    self.mainSprite = PaintingScreen::AddSprite(star, "Sprite", "Dots/Star", DotToDotLayers::Star + 1);
    auto& trail = star.AddComponent<TrailRenderer>();
    trail.SetSortingOrder(DotToDotLayers::Star - 1);
    trail.lifetime = 0.45f;
    trail.widthAlong = Curve::Line(1, 0);
    self.trail = trail;
    ParticleSystem& small = addParticles(star, "Small Stars");
    small.particles.settings.loops = true;
    small.particles.settings.bursts = {};
    small.particles.settings.ratePerUnit = 4;
    small.particles.settings.lifetime = {0.4f, 0.9f};
    small.particles.settings.speed = {0.3f, 1.2f};
    small.particles.settings.size = {0.15f, 0.4f};
    self.smallStarsParticle = small;
    ParticleSystem& bang = addParticles(star, "Bang");
    bang.particles.settings.lifetime = {0.4f, 0.8f};
    bang.particles.settings.speed = {2, 6};
    self.bangParticle = bang;
  });
  return object.Get<DotToDotParticleHolder>();
}

}  // namespace App::DotToDot
