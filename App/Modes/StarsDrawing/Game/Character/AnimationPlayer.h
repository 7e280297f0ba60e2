#pragma once
#include "App/Modes/StarsDrawing/Game/Character/CharacterPartsView.h"

namespace App::StarsDrawing {

// The finished character dances once, then it idles, each with its sound.
class AnimationPlayer : public Component {
 public:
  Event<> onAnimationFullComplete;  // the dance has ended

  Required<CharacterPartsView> character{*this, "character"};

  void SetCharacter(const StarsInitData& data);
  void PlayAnimation();  // from the start
  void StopAnimation();  // back to how it stood while it was traced

  void OnDestroyed() override { StopSound(); }

 private:
  Task<> PlayAsync(CancellationToken token);
  void PlaySound(const SharedClip& clip);
  void StopSound();

  SharedClip _actionClip, _idleClip;
  Voice _voice;
  CancellationSource _animationSource;
};

}  // namespace App::StarsDrawing
