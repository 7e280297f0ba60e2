#include "App/PaintingScreen/Buttons/SlidingButton.h"

#include "Core/Log.h"
#include "UI/FollowScreen.h"

namespace App::PaintingScreen {

void SlidingButton::OnCreated() {
  _button = Object().GetComponent<UI::Button>();
  SetInteractable(false);
  CustomAwake();
  UI::FollowScreen({*this, &SlidingButton::KeepPlace});
}

void SlidingButton::KeepPlace() {
  CompleteTweens(Object());
  const Vec2 shown = targetButtonPosition();
  const bool isShown = buttonRectTransform().AnchoredPosition().x * shown.x > 0;
  buttonRectTransform().At(isShown ? shown : initButtonPosition());
}

void SlidingButton::CustomAwake() {
  const Vec3 place = Place().Position();
  Log::Info(Object().Name() + " start position (" + std::to_string(place.x) + ", " + std::to_string(place.y) +
            ")");
}

void SlidingButton::Show(bool withAnimation) {
  if (withAnimation) {
    KillTweens(Object());
    Slide(targetButtonPosition(), easeShow).OnComplete([this] { OnShown(); });
  } else {
    buttonRectTransform().At(targetButtonPosition());
    OnShown();
  }
}

void SlidingButton::Hide(bool withAnimation) {
  SetInteractable(false);
  KillTweens(Object());
  if (withAnimation)
    Slide(initButtonPosition(), easeHide);
  else
    buttonRectTransform().At(initButtonPosition());
}

Tween SlidingButton::Slide(Vec2 position, const EaseFunction& ease) {
  return UI::SlideTo(*this, position, animationTime).Ease(ease);
}

}  // namespace App::PaintingScreen
