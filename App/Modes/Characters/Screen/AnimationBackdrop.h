#pragma once
#include "Graphics/SpriteRenderer.h"
#include "Motion/ObjectTweens.h"
#include "Skeleton/SkeletonAnimation.h"

namespace App::Characters {

using namespace Engine;

// The scenery of the finished character. It comes down from above, and the mascot hangs on its lower edge;
// down there he lets go.
class AnimationBackdrop : public Component {
 public:
  Required<SpriteRenderer> animationBg{*this, "animationBg"};
  Required<SkeletonAnimation> vexi{*this, "vexi"};  // a child of the scenery's object, so that he comes along
  // Light between the scenery and the characters.
  Required<SpriteRenderer> fadingBackground{*this, "_fadingBackground"};
  // The scenery has the x of this object while it comes down.
  Required<SceneObject> backgroundPositionHolder{*this, "backgroundPositionHolder"};
  float animationBgTime = 0.8f;

  void Show(Shared<Sprite> scenery, bool withAnimation);
  void Hide(bool withAnimation);
  // Light flashes up, for someone to appear in it.
  void Flash();

 private:
  void Put(float x, float y);
  void HangMascot();
  void DropMascot();
};

// For pictures without a clear pixel, which fill the screen: what lies below needn't be mixed in.
Shared<Material> OpaqueMaterial();

}  // namespace App::Characters
