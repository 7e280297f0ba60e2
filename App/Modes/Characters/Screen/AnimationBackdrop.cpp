/*
 * Lowers the scenery from above the screen and raises it again, with the mascot as its child. Each
 * move starts with Put, which ends a running one and sets the starting place. In an animated Show
 * the steps build on each other: the sprite and position give the bounds from which the mascot
 * hangs, and his drop begins when the scenery has arrived.
 */
#include "App/Modes/Characters/Screen/AnimationBackdrop.h"

#include "Toolkit/Screen/ScreenUtils.h"

namespace App::Characters {
namespace {

constexpr float HeightOfHands = 3.6f, HeightOfMascot = 6.8f;
constexpr float FlashTime = 0.6f;

float AboveTheScreen() { return Toolkit::ScreenUtils::ScreenHeight(3); }

}  // namespace

Shared<Material> OpaqueMaterial() {
  const auto material = MakeShared<Material>();
  material->blend = Blend::None;
  return material;
}

void AnimationBackdrop::Show(Shared<Sprite> scenery, bool withAnimation) {
  animationBg->SetSprite(std::move(scenery));
  animationBg->Place().SetLocalScale(1);
  vexi->Object().SetActive(withAnimation);
  if (!withAnimation) return Put(0, 0);

  Put(backgroundPositionHolder->Place().Position().x, AboveTheScreen());
  HangMascot();
  MoveLocalYTo(animationBg->Object(), 0, animationBgTime).Ease(Ease::OutSine).OnComplete([this] {
    DropMascot();
  });
  vexi->State().SetAnimation(0, "TopToBottom", false);
}

void AnimationBackdrop::Hide(bool withAnimation) {
  if (!withAnimation) return Put(0, AboveTheScreen());
  Put(0, 0);
  MoveLocalYTo(animationBg->Object(), AboveTheScreen(), animationBgTime).Ease(Ease::InSine);
}

void AnimationBackdrop::Flash() {
  // The callbacks outlive this call. They capture the renderer itself through this reference, not
  // a local variable.
  SpriteRenderer& light = *fadingBackground;
  light.Object().SetActive(true);
  AnimateBetween(
      light, [&light](float alpha) { light.SetAlpha(alpha); }, 1.0f, 0.0f, FlashTime)
      .OnComplete([&light] { light.Object().SetActive(false); });
}

void AnimationBackdrop::Put(float x, float y) {
  // A tween still running would pull the scenery away from its new place.
  KillTweens(animationBg->Object());
  animationBg->Place().SetPosition(Vec2{x, y});
}

void AnimationBackdrop::HangMascot() {
  KillTweens(vexi->Object());
  const float x = Toolkit::ScreenUtils::GetScreenInWorldPoint(0.7f, 0).x;
  const Rect scenery = animationBg->Bounds();
  // With the scenery's lower edge at 10, he is placed at 10 - 3.6 = 6.4, so that his hands meet
  // the edge.
  vexi->Place().SetPosition(Vec2{x, scenery.y - HeightOfHands});
}

void AnimationBackdrop::DropMascot() {
  // Relative to the scenery: from a local y of -2 he falls to -8.8, and is then switched off.
  const float below = vexi->Place().LocalPosition().y - HeightOfMascot;
  MoveLocalYTo(vexi->Object(), below, 0.3f).Ease(Ease::InSine).OnComplete([this] {
    vexi->Object().SetActive(false);
  });
}

}  // namespace App::Characters
