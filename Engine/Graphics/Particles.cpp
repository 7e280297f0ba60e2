#include "Graphics/Particles.h"

#include <cmath>

#include "Graphics/ParticleShapes.h"

namespace Engine {
namespace {

float ScaleOf(const Affine& place) { return std::sqrt(std::abs(place.Determinant())); }

}  // namespace

void Particles::Play() {
  isEmitting_ = true;
  hasMoved_ = false;
  time_ = due_ = 0;
}

void Particles::Step(float seconds, const Affine& emitter) {
  for (Particle& particle : living_) Move(particle, seconds);
  std::erase_if(living_, [](const Particle& particle) { return particle.age >= particle.lifetime; });
  if (!isEmitting_) return;
  EmitForWay(emitter);
  EmitForTime(seconds, emitter);
  Emit(int(due_), emitter);
  due_ -= std::floor(due_);
}

void Particles::EmitForWay(const Affine& emitter) {
  const Vec2 place{emitter.tx, emitter.ty};
  if (hasMoved_) due_ += Distance(place, lastPlace_) * settings.ratePerUnit;
  lastPlace_ = place;
  hasMoved_ = true;
}

// A round may end within the step, and the next one begin.
void Particles::EmitForTime(float seconds, const Affine& emitter) {
  const float duration = std::max(settings.duration, 0.01f);
  while (isEmitting_) {
    const float end = std::min(time_ + seconds, duration);
    due_ += (end - time_) * settings.rate;
    EmitBursts(time_, end, emitter);
    seconds -= end - time_;
    time_ = end;
    if (time_ < duration) return;
    time_ = 0;
    isEmitting_ = settings.loops;
  }
}

void Particles::EmitBursts(float from, float to, const Affine& emitter) {
  for (const auto& burst : settings.bursts)
    if (burst.time >= from && burst.time < to) Emit(random_.Range(burst.least, burst.most + 1), emitter);
}

void Particles::Emit(int count, const Affine& emitter) {
  for (int i = 0; i < count && int(living_.size()) < settings.most; ++i) living_.push_back(Create(emitter));
}

Particles::Particle Particles::Create(const Affine& emitter) {
  const ParticleStart start = StartOn(settings.shape, random_);
  Particle particle;
  particle.place = start.place;
  particle.velocity = start.direction * Any(settings.speed);
  particle.lifetime = Any(settings.lifetime);
  particle.size = Any(settings.size);
  particle.rotation = Any(settings.rotation);
  particle.spin = Any(settings.spin);
  particle.color = Lerp(settings.startColor, settings.startColorTo, random_.Value());
  particle.sprite =
      settings.sprites.empty() ? 0 : std::size_t(random_.Range(0, int(settings.sprites.size())));
  if (!settings.inWorld) return particle;
  particle.place = emitter.Point(particle.place);
  particle.velocity = emitter.Direction(particle.velocity);
  particle.size *= ScaleOf(emitter);
  return particle;
}

void Particles::Move(Particle& particle, float seconds) const {
  particle.age += seconds;
  const float life = std::min(particle.age / particle.lifetime, 1.0f);
  const Vec2 drift{settings.drift.x * settings.driftXOverLife.At(life),
                   settings.drift.y * settings.driftYOverLife.At(life)};
  particle.velocity += settings.gravity * seconds;
  particle.place += (particle.velocity * settings.speedOverLife.At(life) + drift) * seconds;
  particle.rotation += particle.spin * seconds;
}

Rect Particles::Bounds(const Affine& emitter) const {
  Rect bounds;
  for (const Particle& particle : living_) {
    const Rect own = Rect::Around(particle.place, Vec2{2, 2} * particle.size);
    bounds = &particle == living_.data() ? own : bounds.Including(own);
  }
  return settings.inWorld ? bounds : emitter.BoundsOf(bounds);
}

// A sprite's longer side is the particle's size.
void Particles::AddTo(DrawList& list, const Affine& emitter, Color tint) const {
  const Affine space = settings.inWorld ? Affine() : emitter;
  for (const Particle& particle : living_) {
    const float life = particle.age / particle.lifetime;
    const float size = particle.size * settings.sizeOverLife.At(life);
    const Affine place = space * Affine::Of(particle.place, particle.rotation, {size, size});
    const Color color = particle.color * settings.colorOverLife.At(life) * tint;
    const Sprite* sprite =
        particle.sprite < settings.sprites.size() ? settings.sprites[particle.sprite].Get() : nullptr;
    const Vec2 pixels = sprite ? sprite->PixelSize() : Vec2{1, 1};
    const Rect area = Rect::Around({}, pixels / std::max(pixels.x, pixels.y));
    list.AddQuad(
        MakeQuad(place, area, sprite ? sprite->UV() : Rect{0, 0, 1, 1}, color),
        {.texture = sprite ? sprite->GetTexture().Get() : nullptr, .material = settings.material.Get()});
  }
}

}  // namespace Engine
