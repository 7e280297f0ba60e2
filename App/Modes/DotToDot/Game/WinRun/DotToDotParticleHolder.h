#pragma once
#include "App/Modes/DotToDot/Game/DotToDotAnimationConfig.h"
#include "Graphics/ParticleSystem.h"
#include "Graphics/SpriteRenderer.h"
#include "Graphics/TrailRenderer.h"
#include "Motion/Tween.h"

namespace App::DotToDot {

// The star of the win run: it spins, draws a tail and strews small stars.
class DotToDotParticleHolder : public Component {
 public:
  Required<SpriteRenderer> mainSprite{*this, "mainSprite"};
  Required<TrailRenderer> trail{*this, "trail"};
  Required<ParticleSystem> smallStarsParticle{*this, "smallStarsParticle"};
  Required<ParticleSystem> bangParticle{*this, "bangParticle"};

  Task<> PlayParticlesAsync(Color startColor, CancellationToken token);
  void StartMovementAnimation(float duration);
  Task<> PlayBangParticlesAsync(CancellationToken token);
  void SetColor(Color color);

 private:
  void Turn(float degrees) { mainSprite->Place().SetLocalRotation(degrees); }

  const WinParticleAnimationSettings& _settings = OfRun<DotToDotAnimationConfig>().winParticleSettings;
  Tween _tween;
};

// Hidden until it is played.
DotToDotParticleHolder& AddStar(SceneObject& page);

}  // namespace App::DotToDot
