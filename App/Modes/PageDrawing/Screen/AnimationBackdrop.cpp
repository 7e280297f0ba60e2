/*
 * Moves the scenery and its mascot between the screen and a place above it. Show parks the scenery
 * up there, hangs the mascot on it, slides it down, then drops the mascot and switches it off;
 * Hide slides the scenery back up. Both go through Put, which ends a slide that still runs, so a
 * new call can interrupt an old one.
 */
#include "App/Modes/PageDrawing/Screen/AnimationBackdrop.h"

#include "Toolkit/Screen/ScreenUtils.h"

namespace App::PageDrawing {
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
  _animationBg->SetSprite(std::move(scenery));
  _animationBg->Place().SetLocalScale(1);
  _vexi->Object().SetActive(withAnimation);
  if (!withAnimation) return Put(0, 0);

  Put(_backgroundPositionHolder->Place().Position().x, AboveTheScreen());
  HangMascot();
  MoveLocalYTo(_animationBg->Object(), 0, _animationBgTime).Ease(Ease::OutSine).OnComplete([this] {
    DropMascot();
  });
  _vexi->State().SetAnimation(0, "TopToBottom", false);
}

void AnimationBackdrop::Hide(bool withAnimation) {
  if (!withAnimation) return Put(0, AboveTheScreen());
  Put(0, 0);
  MoveLocalYTo(_animationBg->Object(), AboveTheScreen(), _animationBgTime).Ease(Ease::InSine);
}

void AnimationBackdrop::Flash() {
  SpriteRenderer& light = *_fadingBackground;
  light.Object().SetActive(true);
  AnimateBetween(
      light, [&light](float alpha) { light.SetAlpha(alpha); }, 1.0f, 0.0f, FlashTime)
      .OnComplete([&light] { light.Object().SetActive(false); });
}

void AnimationBackdrop::Put(float x, float y) {
  KillTweens(_animationBg->Object());
  _animationBg->Place().SetPosition(Vec2{x, y});
}

void AnimationBackdrop::HangMascot() {
  // A drop left from an earlier Show would otherwise pull the mascot away and switch it off.
  KillTweens(_vexi->Object());
  const float x = Toolkit::ScreenUtils::GetScreenInWorldPoint(0.7f, 0).x;
  // The bounds have to be read after Put has moved the scenery. With a scenery.y of 10 the mascot
  // hangs at 10 - 3.6 = 6.4.
  const Rect scenery = _animationBg->Bounds();
  _vexi->Place().SetPosition(Vec2{x, scenery.y - HeightOfHands});
}

void AnimationBackdrop::DropMascot() {
  const float below = _vexi->Place().LocalPosition().y - HeightOfMascot;
  MoveLocalYTo(_vexi->Object(), below, 0.3f).Ease(Ease::InSine).OnComplete([this] {
    _vexi->Object().SetActive(false);
  });
}

}  // namespace App::PageDrawing
