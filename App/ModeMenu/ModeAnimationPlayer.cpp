#include "App/ModeMenu/ModeAnimationPlayer.h"

#include "Async/Waits.h"

namespace App::ModeMenu {

void ModeAnimationPlayer::Init(const Cards& cards, Ref<UI::ScrollRect> scrollView) {
  _cards = &cards;
  _scrollView = std::move(scrollView);
}

void ModeAnimationPlayer::Dispose() {
  _source.Cancel();
  _cards = nullptr;
}

Task<> ModeAnimationPlayer::StartAnimationCycleAsync() {
  const CancellationToken token = _source.Token();
  co_await Delay(StartAnimationCycleDelay, token);
  while (!_cards->empty()) {
    if (const Ref<ModeMenuCardView> card = NextVisibleCard()) {
      co_await card->PlayActionAnimationAsync();
      card->PlayIdleAnimation();
    }
    co_await Delay(DelayBetweenAnimations, token);
  }
}

ModeMenuCardView* ModeAnimationPlayer::NextVisibleCard() {
  for (std::size_t tries = _cards->size(); tries > 0; --tries) {
    if (_counter >= _cards->size()) _counter = 0;
    const Ref<ModeMenuCardView>& card = (*_cards)[_counter++];
    if (card->HasPicture() && IsFullyVisibleInScrollRect(card->Rect(), *_scrollView)) return card.Get();
  }
  return nullptr;
}

bool ModeAnimationPlayer::IsFullyVisibleInScrollRect(const UI::RectTransform& itemRect,
                                                     const UI::ScrollRect& scrollView) {
  if (!scrollView.viewport) return true;
  const Rect item = itemRect.WorldBounds(), view = scrollView.viewport->WorldBounds();
  const auto isInside = [&](Vec2 point) {
    return point.x >= view.x && point.x < view.Max().x && point.y >= view.y && point.y < view.Max().y;
  };
  return isInside(item.Min()) && isInside(item.Max());
}

}  // namespace App::ModeMenu
