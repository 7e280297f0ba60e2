#pragma once
#include "Graphics/SpriteRenderer.h"
#include "Motion/ObjectTweens.h"
#include "Skeleton/SkeletonAnimation.h"

namespace App::PageDrawing {

using namespace Engine;

// The scenery of the finished character. It comes down from above with the mascot riding on it.
class AnimationBackdrop : public Component {
 public:
  Required<SpriteRenderer> _animationBg{*this, "_animationBg"};
  Required<SkeletonAnimation> _vexi{*this, "_vexi"};
  Required<SceneObject> _backgroundPositionHolder{*this, "_backgroundPositionHolder"};  // for x on the way
  float _animationBgTime = 0.8f;

  void Show(Shared<Sprite> scenery, bool withAnimation);
  void Hide(bool withAnimation);

 private:
  void Put(float x, float y);
  void PlaceMascot();
};

}  // namespace App::PageDrawing
