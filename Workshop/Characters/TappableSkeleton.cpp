#include "Workshop/Characters/TappableSkeleton.h"

#include "App/ForParents/Widgets/ClickSound.h"
#include "Physics/Collider.h"

namespace Workshop {

using namespace Engine;
using App::ForParents::ClickSound;

void TappableSkeleton::OnStart() {
  if (!Object().GetComponent<Collider>()) Object().AddComponent<BoxCollider>();
  _skeletonAnimation = Object().Get<SkeletonAnimation>();
  PlayIdle();
}

void TappableSkeleton::PlayIdle() {
  _isPlaying = false;
  AnimationState& state = _skeletonAnimation->State();
  if (idleKey.empty())
    state.SetEmptyAnimation(0, 0);
  else
    state.SetAnimation(0, idleKey, true);
}

void TappableSkeleton::OnPointerClick(PointerEvent&) {
  if (std::exchange(_isPlaying, true)) return;
  PlayTapSound();
  _skeletonAnimation->State().SetAnimation(0, actionKey, false)->completed.Add({*this, [this](TrackEntry&) {
                                                                                  PlayIdle();
                                                                                }});
}

void TappableSkeleton::PlayTapSound() {
  if (soundTap) Object().Get<ClickSound>().PlayClickSound();
}

}  // namespace Workshop
