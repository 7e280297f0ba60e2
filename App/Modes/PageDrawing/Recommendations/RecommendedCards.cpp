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
  try {
    for (std::size_t slot = 0; slot < _view->Cards.size(); ++slot) {
      const auto chosen = ProviderOf(slot).TryGetCardData();
      if (!chosen) co_return false;
      _notificationsSaver.SaveLevels(chosen->World.levels);  // what is offered isn't new
      co_await _filler.FillAsync(_view->Cards[slot], chosen->World, chosen->Level, token);
    }
    co_return true;
  } catch (const Failure& failure) {
    Log::Warning(std::string("Nothing is recommended: ") + failure.what());
  }
  co_return false;
}

}  // namespace App::PageDrawing
