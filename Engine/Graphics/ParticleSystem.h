#pragma once
#include "Graphics/Particles.h"
#include "Graphics/Renderer.h"

namespace Engine {

// Particles of the world. Playing and stopping reach the systems below its object, too.
class ParticleSystem : public Renderer {
 public:
  Particles particles;
  bool playsAtOnce = true;  // whenever it is enabled

  void Play();
  void Stop();  // living particles go on
  void Clear();

  void OnEnabled() override;
  void OnDisabled() override;
  void OnLateUpdate() override;
  Rect Bounds() const override { return particles.Bounds(Place().ToWorld()); }
  void AddTo(DrawList& list) override { particles.AddTo(list, Place().ToWorld()); }
};

}  // namespace Engine
