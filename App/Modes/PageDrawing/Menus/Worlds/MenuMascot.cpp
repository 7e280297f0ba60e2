/*
 * Runs the mascot of the worlds' menu: Hello and Fun each play a sound and a one-off animation,
 * then idle without end. Both hand PlayThenIdle a token from the same _source, which ties every
 * run to one source. AddMascot builds the figure at the lower right and gives the component its
 * skeleton.
 */
#include "App/Modes/PageDrawing/Menus/Worlds/MenuMascot.h"

#include "App/Game/Effects/AnimExtensions.h"
#include "App/Shell/SafeArea.h"
#include "Assets/Resources.h"
#include "Async/Waits.h"

namespace App::PageDrawing {

void MenuMascot::Hello() {
  _helloClip.Play();
  PlayThenIdle("hello", _source.Restart()).Forget();
}

void MenuMascot::Fun() {
  _tapClip.Play();
  PlayThenIdle("fun", _source.Restart()).Forget();
}

// Nobody can disturb it meanwhile.
Task<> MenuMascot::PlayThenIdle(std::string animation, CancellationToken token) {
  EnableAnimationTouch(false);
  co_await Game::PlayAnimationAsync(*_objectSkeleton, animation, token);
  EnableAnimationTouch(true);
  while (true) co_await Idles(token);
}

// One round: "idle" and "idle2" loop for SecondsOfAnIdle each, then "boring" plays once.
// PlayThenIdle starts it over.
Task<> MenuMascot::Idles(CancellationToken token) {
  for (const char* idle : {"idle", "idle2"}) {
    _objectSkeleton->State().SetAnimation(0, idle, true);
    co_await Delay(SecondsOfAnIdle, token);
  }
  co_await Game::PlayAnimationAsync(*_objectSkeleton, "boring", token);
}

void AddMascot(UI::Parent screen) {
  auto& vexi = UI::Add<UI::SkeletonGraphic>(screen, "Mascot").Dock(UI::BottomRight);
  vexi.Pivot(UI::Bottom).Size(420, 540).At(-84 - Shell::FromRightSide(116), 10).Scale(0.4f);
  vexi.SetAsset(Resources::Load<SkeletonAsset>("VexiLom/VexiLom"));
  vexi.Object().AddComponent<MenuMascot>()._objectSkeleton = vexi;
}

}  // namespace App::PageDrawing
