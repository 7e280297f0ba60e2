#include "App/Modes/PageDrawing/Screen/AnimationBackdrop.h"

#include "Toolkit/Screen/ScreenUtils.h"

namespace App::PageDrawing {
namespace {

float AboveTheScreen() { return Toolkit::ScreenUtils::ScreenHeight(3); }

}  // namespace

void AnimationBackdrop::Show(Shared<Sprite> scenery, bool withAnimation) {
  _animationBg->SetSprite(std::move(scenery));
  _animationBg->Place().SetLocalScale(1);
  _vexi->Object().SetActive(withAnimation);
  if (!withAnimation) return Put(0, 0);

  Put(_backgroundPositionHolder->Place().Position().x, AboveTheScreen());
  PlaceMascot();
  MoveLocalYTo(_animationBg->Object(), 0, _animationBgTime).Ease(Ease::OutSine).OnComplete([this] {
    _vexi->Object().SetActive(false);
  });
  _vexi->State().SetAnimation(0, "TopToBottom", false);
}

void AnimationBackdrop::Hide(bool withAnimation) {
  if (!withAnimation) return Put(0, AboveTheScreen());
  Put(0, 0);
  MoveLocalYTo(_animationBg->Object(), AboveTheScreen(), _animationBgTime).Ease(Ease::InSine);
}

void AnimationBackdrop::Put(float x, float y) {
  KillTweens(_animationBg->Object());
  _animationBg->Place().SetPosition(Vec2{x, y});
}

void AnimationBackdrop::PlaceMascot() {
  const float x = Toolkit::ScreenUtils::GetScreenInWorldPoint(0.7f, 0).x;
  _vexi->Place().SetPosition(Vec2{x, _vexi->Place().Position().y});
}

}  // namespace App::PageDrawing
