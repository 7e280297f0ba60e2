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
  Required<SpriteRenderer> _mainSprite{*this, "_mainSprite"};
  Required<TrailRenderer> _trail{*this, "_trail"};
  Required<ParticleSystem> _smallStarsParticle{*this, "_smallStarsParticle"};
  Required<ParticleSystem> _bangParticle{*this, "_bangParticle"};

  Task<> PlayParticlesAsync(Color startColor, CancellationToken token);
  void StartMovementAnimation(float duration);
  Task<> PlayBangParticlesAsync(CancellationToken token);
  void SetColor(Color color);

 private:
  void Turn(float degrees) { _mainSprite->Place().SetLocalRotation(degrees); }

  const WinParticleAnimationSettings& _settings = OfRun<DotToDotAnimationConfig>().WinParticleSettings;
  Tween _tween;
};

// Hidden until it is played.
DotToDotParticleHolder& AddStar(SceneObject& page);

}  // namespace App::DotToDot
