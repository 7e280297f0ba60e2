#pragma once
#include "App/Game/Effects/CorrectSetParticlesEffect.h"
#include "App/Modes/Scratch/Game/Cover/ScratchStageContext.h"
#include "App/Tools/Sounds/DrawingMotionTracker.h"

namespace App::Scratch {

// Crumbs of the cover that fly from the finger, and the burst along the character when it is free.
class ScratchParticlesService : public Component {
 public:
  Required<ScratchStageContext> context{*this, "context"};
  Required<ParticleSystem> drawingParticle{*this, "drawingParticle"};
  Required<Game::CorrectSetParticlesEffect> stageCompleteParticle{*this, "stageCompleteParticle"};

  void UseColorOfCover();
  void UseShape(const Sprite& character);
  Task<> ShowStageCompleteParticle(CancellationToken token);

  void OnUpdate() override;

 private:
  static constexpr float CompleteDelay = 0.15f;

  void FollowFinger();

  Needs<Tools::DrawingMotionTracker> _motion{*this};
  std::optional<Vec2> _lastWorldPos;
  Vec2 _smoothedVelocity;
};

ScratchParticlesService& AddScratchParticles(SceneObject& game, ScratchStageContext& context);

}  // namespace App::Scratch
