#include "UI/ParticleGraphic.h"

#include "Core/Time.h"

namespace Engine::UI {

Affine ParticleGraphic::Emitter() const {
  constexpr float CanvasUnits = 100;
  return Place().ToWorld() * Affine::Of({}, 0, {CanvasUnits, CanvasUnits});
}

void ParticleGraphic::Draw(const Paint& paint) { particles.AddTo(paint.list, Emitter(), ColorFor(paint)); }

void ParticleGraphic::OnEnabled() {
  Graphic::OnEnabled();
  if (playsAtOnce) Play();
}

void ParticleGraphic::OnDisabled() {
  Graphic::OnDisabled();
  particles.Clear();
}

void ParticleGraphic::OnLateUpdate() { particles.Step(Time::Delta(), Emitter()); }

}  // namespace Engine::UI
