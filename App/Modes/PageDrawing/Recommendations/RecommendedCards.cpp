/*
 * Fills the panel's cards slot by slot, trying one candidate after another from the slot's
 * provider, and gives up as soon as one slot has no candidate left.
 */
#include "App/Modes/PageDrawing/Recommendations/RecommendedCards.h"

#include "Async/Waits.h"
#include "Core/Log.h"

namespace App::PageDrawing {

RecommendationProvider& RecommendedCards::ProviderOf(std::size_t slot) const {
  if (slot == 0) return _currentWorldCardProvider;
  return _otherWorldCardProvider;
}

Task<bool> RecommendedCards::PrepareAsync(CancellationToken token) {
  co_await NextFrame(token);  // the cards need their services
  for (std::size_t slot = 0; _view && slot < _view->Cards.size(); ++slot)
    if (!co_await FillAsync(slot, token)) co_return false;
  co_return true;
}

Task<bool> RecommendedCards::FillAsync(std::size_t slot, CancellationToken token) {
  RecommendationProvider& provider = ProviderOf(slot);
  // The view is looked at again on each round, since it may go away during a wait; then the result
  // is false.
  while (const auto chosen = _view ? provider.TryGetCardData() : std::nullopt) {
    try {
      _notificationsSaver.SaveLevels(chosen->World.levels);  // what is offered isn't new
      co_await _filler.FillAsync(_view->Cards[slot], chosen->World, chosen->Level, token);
      co_return true;
    } catch (const Failure& failure) {
      Log::Warning(chosen->Level.name + " is not recommended: " + failure.what());
      // Without this the provider could offer the failed level again and the loop might never end.
      provider.Avoid(chosen->Level);
    }
  }
  co_return false;
}

}  // namespace App::PageDrawing
