#include "App/PaintingScreen/Buttons/ButtonAnimation.h"

#include "Core/Log.h"
#include "UI/FollowScreen.h"

namespace App::PaintingScreen {

void ButtonAnimation::OnCreated() {
  _button = Object().GetComponent<UI::Button>();
  SetHideState(false);
  CustomAwake();
  UI::FollowScreen({*this, &ButtonAnimation::KeepPlace});
}

void ButtonAnimation::KeepPlace() {
  CompleteTweens(Object());
  const Vec2 shown = targetButtonPosition();
  const bool isShown = buttonRectTransform().AnchoredPosition().x * shown.x > 0;
  buttonRectTransform().At(isShown ? shown : initButtonPosition());
}

void ButtonAnimation::CustomAwake() {
  const Vec3 place = Place().Position();
  Log::Info(Object().Name() + " start position (" + std::to_string(place.x) + ", " + std::to_string(place.y) +
            ")");
}

void ButtonAnimation::Show(bool withAnimation) {
  if (withAnimation) {
    KillTweens(Object());
    Slide(targetButtonPosition(), easeShow).OnComplete([this] { SetShowState(true); });
  } else {
    buttonRectTransform().At(targetButtonPosition());
    SetShowState(true);
  }
}

void ButtonAnimation::Hide(bool withAnimation) {
  SetHideState(false);
  KillTweens(Object());
  if (withAnimation)
    Slide(initButtonPosition(), easeHide);
  else
    buttonRectTransform().At(initButtonPosition());
}

Tween ButtonAnimation::Slide(Vec2 position, const EaseFunction& ease) {
  return UI::SlideTo(*this, position, animationTime).Ease(ease);
}

}  // namespace App::PaintingScreen
