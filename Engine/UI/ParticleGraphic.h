#pragma once
#include "Graphics/Particles.h"
#include "UI/Graphic.h"

namespace Engine::UI {

// Particles of the interface, drawn among its pictures. 100 canvas units are one unit of their settings.
class ParticleGraphic : public GraphicElement<ParticleGraphic> {
 public:
  ParticleGraphic() { isTouchable = false; }

  Particles particles;
  bool playsAtOnce = true;  // whenever it is enabled

  void Play() { particles.Play(); }
  void Stop() { particles.Stop(); }  // living ones go on

  void Draw(const Paint& paint) override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnLateUpdate() override;

 private:
  Affine Emitter() const;
};

}  // namespace Engine::UI
