/*
 * Fills the panel's slots one after another and gives up at the first one for which its provider
 * has nobody left. A character whose card fails is avoided, and the same provider is asked for
 * another.
 */
#include "App/Modes/Characters/Recommendations/RecommendedCards.h"

#include "Async/Waits.h"
#include "Core/Log.h"

namespace App::Characters {

RecommendationProvider& RecommendedCards::ProviderOf(std::size_t slot) const {
  if (slot == 0) return _currentWorldCardProvider;
  return _otherWorldCardProvider;
}

Task<bool> RecommendedCards::PrepareAsync(CancellationToken token) {
  co_await NextFrame(token);  // the cards need their services
  // The view is tested in each round because it may have gone away during an await.
  for (std::size_t slot = 0; _view && slot < _view->cards.size(); ++slot)
    if (!co_await FillAsync(slot, token)) co_return false;
  co_return true;
}

Task<bool> RecommendedCards::FillAsync(std::size_t slot, CancellationToken token) {
  RecommendationProvider& provider = ProviderOf(slot);
  while (const auto chosen = _view ? provider.TryGetCardData() : std::nullopt) {
    try {
      _notificationsSaver.SaveCharacters(chosen->world.characters);  // its card gets no badge
      co_await _filler.FillAsync(_view->cards[slot], chosen->world, chosen->character, token);
      co_return true;
    } catch (const Failure& failure) {
      Log::Warning(chosen->character.name + " is not recommended: " + failure.what());
      // Without this the current world's provider could draw the same character again and again.
      provider.Avoid(chosen->character);
    }
  }
  co_return false;
}

}  // namespace App::Characters
