#include "App/PaintingScreen/BrandBoost/BrandBoostController.h"

#include "App/Game/Effects/AnimExtensions.h"
#include "App/Sounds/SoundEventsPlayer.h"
#include "Assets/Resources.h"
#include "Core/Log.h"
#include "UI/UI.h"

namespace App::PaintingScreen {
namespace {

constexpr std::array Appearances{"appearance_jump", "appearance_peek", "appearance_roll"};
constexpr std::array Actions{"cheer", "clap", "dance", "paint"};
constexpr Vec2 Place{-330, 40};  // beside the character, from the lower right corner
constexpr float Size = 0.8f;

}  // namespace

void BrandBoostView::OnCreated() {
  _skeletonAnimation = &Object().Get<UI::SkeletonGraphic>();
  _skeletonAnimation->State().SetAnimation(0, "empty", true);
  _skeletonAnimation->State().UserEvent.Add(
      {*this, [this](TrackEntry&, const AnimationEvent& event) { PlaySound(event.text); }});
}

void BrandBoostView::PlaySound(const std::string& name) {
  _sound = SoundEvent("Sounds/" + name);
  Sounds::SoundEventsPlayer().PlaySound(_sound);
}

Task<> BrandBoostView::AppearAsync(int way, CancellationToken token) {
  PlaySound("MascotAppear" + std::to_string(way + 1));
  return PlayAnimationAsync(Appearances[std::size_t(way)], std::move(token));
}

Task<> BrandBoostView::ActAsync(int way, CancellationToken token) {
  return PlayAnimationAsync(Actions[std::size_t(way)], std::move(token));
}

Task<> BrandBoostView::PlayAnimationAsync(std::string animation, CancellationToken token) {
  const Task<> played = Game::PlayAnimationAsync(*_skeletonAnimation, animation, token);
  _skeletonAnimation->Advance(0);
  co_await played;
  _skeletonAnimation->State().SetAnimation(0, "idle", true);
}

Task<> BrandBoostView::HideAsync(CancellationToken token) {
  PlaySound("MascotDisappear");
  co_await PlayAnimationAsync("disappearance", token);
  _skeletonAnimation->State().SetAnimation(0, "empty", true);
  Object().SetActive(false);
}

void BrandBoostController::SawnView() {
  if (_cachedView) return;
  auto& mascot = UI::Add<UI::SkeletonGraphic>(_canvas.PopupCanvas(), "Mascot").Untouchable();
  mascot.Anchor(UI::BottomRight).At(Place).Scale(Size);
  mascot.SetAsset(Resources::Load<SkeletonAsset>("VexiLom/VexiLom"));
  _cachedView = mascot.Object().AddComponent<BrandBoostView>();
  mascot.Object().SetActive(false);
}

Task<> BrandBoostController::ShowAnimationAsync() {
  try {
    co_await PlayVisit(_source.Restart());
  } catch (const Cancelled&) {
    Log::Info("The mascot's visit was cut short");
  } catch (const Failure& failure) {
    Log::Error(failure.what());
  }
}

Task<> BrandBoostController::PlayVisit(CancellationToken token) {
  SawnView();
  const Ref<BrandBoostView> view = _cachedView;
  view->Object().SetActive(true);
  co_await view->AppearAsync(_random.Range(0, int(Appearances.size())), token);
  co_await view->ActAsync(_random.Range(0, int(Actions.size())), token);
  co_await view->HideAsync(token);
}

void BrandBoostController::Release() {
  _source.Cancel();
  if (_cachedView) _cachedView->Object().Destroy();
  _cachedView = nullptr;
}

}  // namespace App::PaintingScreen
