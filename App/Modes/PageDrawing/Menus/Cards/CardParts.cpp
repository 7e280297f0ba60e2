/*
 * Fades the parts of a card in and out. LoadingComponent goes through a cycle:
 * SetActiveAsync(true) shows the arrow, FadeIn() changes it for the turning circle, and FadeOut()
 * takes the circle away; after a failed load SetActiveAsync(true) brings the arrow back.
 */
#include "App/Modes/PageDrawing/Menus/Cards/CardParts.h"

#include "Async/Waits.h"

namespace App::PageDrawing {

Task<> BaseCardContent::SetIconImageAsync(Shared<Sprite> sprite, CancellationToken token) {
  Icon->SetSprite(std::move(sprite));
  UI::FadeTo(*_placeholderImage, 0, _iconFadeDuration);
  co_await UI::FadeTo(*Icon, 1, _iconFadeDuration).End(token);
}

Task<> BaseCardComponent::SetActiveAsync(bool activityState, CancellationToken) {
  Object().SetActive(activityState);
  co_return;
}

Task<> LoadingComponent::SetActiveAsync(bool activityState, CancellationToken token) {
  Object().SetActive(activityState);
  if (!activityState) co_return;
  // The circle may still be turning from a load that failed.
  _indicatorTween.Kill();
  _loadingProgressIndicator->SetAlpha(0);
  UI::FadeTo(*_shadow, 1, FadeDuration);
  UI::FadeTo(*_loadingProgressBackground, 1, FadeDuration);
  co_await UI::FadeTo(*_loadingArrowImage, 1, FadeDuration).End(token);
}

Task<> LoadingComponent::FadeIn(CancellationToken token) {
  UI::FadeTo(*_loadingArrowImage, 0, FadeDuration);
  // With 0.3 and 2 the circle begins to show after 0.15 seconds, while the arrow is still fading.
  co_await Delay(FadeDuration / _overlapValue, token);
  ShowLoadingProgress();
}

void LoadingComponent::ShowLoadingProgress() {
  UI::FadeTo(*_loadingProgressBackground, 1, FadeDuration);
  UI::FadeTo(*_loadingProgressIndicator, 1, FadeDuration);
  _indicatorTween = RotateBy(_loadingProgressIndicator->Object(), -360, TurnDuration);
  // Turns without end until FadeOut() or SetActiveAsync(true) kills it.
  _indicatorTween.Ease(Ease::Linear).Loops(-1);
}

Task<> LoadingComponent::FadeOut(CancellationToken token) {
  UI::FadeTo(*_shadow, 0, FadeDuration);
  UI::FadeTo(*_loadingProgressBackground, 0, FadeDuration);
  co_await UI::FadeTo(*_loadingProgressIndicator, 0, FadeDuration).End(token);
  _indicatorTween.Kill();
}

}  // namespace App::PageDrawing
