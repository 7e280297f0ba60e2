#include "App/Modes/Characters/Menus/Cards/CardParts.h"

#include "Async/Waits.h"

namespace App::Characters {

Task<> BaseCardContent::SetIconImageAsync(Shared<Sprite> sprite, CancellationToken token) {
  icon->SetSprite(std::move(sprite));
  UI::FadeTo(*placeholderImage, 0, iconFadeDuration);
  co_await UI::FadeTo(*icon, 1, iconFadeDuration).End(token);
}

Task<> BaseCardComponent::SetActiveAsync(bool activityState, CancellationToken) {
  Object().SetActive(activityState);
  co_return;
}

Task<> LoadingComponent::SetActiveAsync(bool activityState, CancellationToken token) {
  Object().SetActive(activityState);
  if (!activityState) co_return;
  _indicatorTween.Kill();
  loadingProgressIndicator->SetAlpha(0);
  UI::FadeTo(*shadow, 1, FadeDuration);
  UI::FadeTo(*loadingProgressBackground, 1, FadeDuration);
  co_await UI::FadeTo(*loadingArrowImage, 1, FadeDuration).End(token);
}

Task<> LoadingComponent::FadeIn(CancellationToken token) {
  UI::FadeTo(*loadingArrowImage, 0, FadeDuration);
  co_await Delay(FadeDuration / overlapValue, token);
  ShowLoadingProgress();
}

void LoadingComponent::ShowLoadingProgress() {
  UI::FadeTo(*loadingProgressBackground, 1, FadeDuration);
  UI::FadeTo(*loadingProgressIndicator, 1, FadeDuration);
  _indicatorTween = RotateBy(loadingProgressIndicator->Object(), -360, TurnDuration);
  _indicatorTween.Ease(Ease::Linear).Loops(-1);
}

Task<> LoadingComponent::FadeOut(CancellationToken token) {
  UI::FadeTo(*shadow, 0, FadeDuration);
  UI::FadeTo(*loadingProgressBackground, 0, FadeDuration);
  co_await UI::FadeTo(*loadingProgressIndicator, 0, FadeDuration).End(token);
  _indicatorTween.Kill();
}

}  // namespace App::Characters
