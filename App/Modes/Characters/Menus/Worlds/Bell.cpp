#include "App/Modes/Characters/Menus/Worlds/Bell.h"

#include "App/Shell/SafeArea.h"
#include "Async/Waits.h"
#include "Audio/SoundEvent.h"

namespace App::Characters {
namespace {

constexpr float ArcWay = 57, ArcSeconds = 0.5f, FadeSeconds = 0.2f;

// Two arcs, the outer one larger. They come from behind the bell.
struct Arcs {
  UI::Image &inner, &outer;
};
Arcs AddArcs(UI::Parent bell, const std::string& name, float side) {
  const auto add = [&](const char* arc, float distance, float scale) -> UI::Image& {
    UI::CanvasGroup& place =
        UI::AddGroup(bell, name + arc).Anchor(UI::Center).Size(0, 0).At(side * distance, -20);
    place.Place().SetLocalScale({side * scale, scale});
    return UI::AddImage(place, "Arc", "Menus/BellArc").Alpha(0).Untouchable();
  };
  return {add("Inner", 60, 0.8f), add("Outer", 100, 1.1f)};
}

}  // namespace

void Bell::CommonAnimationBell() {
  SoundEvent ring{"Sounds/Notification"};
  ring.Play();
  AnimationBell();
  AnimateAllArcs();
}

Task<> Bell::RoutineCommonAnimationBell(double delay) {
  co_await Delay(delay, Lifetime());
  CommonAnimationBell();
}

void Bell::AnimationBell() {
  _swing.Kill();
  Sequence swing(Object());
  swing.Append(RotateTo(Object(), rotationValue, 0.5f));
  swing.Append(RotateTo(Object(), -rotationValue, 1));
  swing.Append(RotateTo(Object(), 0, 0.5f));
  swing.Ease(Ease::OutSine);
  _swing = swing;
}

void Bell::AnimateAllArcs() {
  _arcs.Kill();
  Sequence arcs(Object());
  const auto send = [&](UI::Image& arc) {
    arcs.Append(MoveLocalXTo(arc.Object(), ArcWay, ArcSeconds));
    arcs.Append(UI::FadeTo(arc, 0, FadeSeconds));
  };
  const auto show = [&arcs](UI::Image& right, UI::Image& left) {
    arcs.Call([&right, &left] { right.SetAlpha(1), left.SetAlpha(1); });
  };
  show(*arcRight1, *arcLeft1);
  send(*arcRight1), send(*arcLeft1);
  show(*arcRight2, *arcLeft2);
  send(*arcRight2), send(*arcLeft2);
  _arcs = arcs;
}

Bell& AddBell(UI::Parent screen) {
  UI::TouchArea& place = UI::AddTouchArea(screen, "Bell").Anchor(UI::TopRight).Pivot(UI::Top);
  place.Size(176, 236).At(-238 - Shell::FromRightSide(32), 0).Scale(0.8f);
  auto& bell = place.Object().AddComponent<Bell>();
  const Arcs right = AddArcs(place, "Right", 1), left = AddArcs(place, "Left", -1);
  bell.arcRight1 = right.inner, bell.arcRight2 = right.outer;
  bell.arcLeft1 = left.inner, bell.arcLeft2 = left.outer;
  UI::AddImage(place, "Picture", "Menus/Bell").Untouchable();
  place.Object().AddComponent<UI::Button>().OnClick(bell, &Bell::CommonAnimationBell);
  return bell;
}

}  // namespace App::Characters
