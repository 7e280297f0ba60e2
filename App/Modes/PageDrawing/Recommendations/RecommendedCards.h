#pragma once
#include "App/Modes/PageDrawing/Menus/Cards/CharacterCardFiller.h"
#include "App/Modes/PageDrawing/Menus/Gallery/SecondMenuNotificationsSaverService.h"
#include "App/Modes/PageDrawing/Recommendations/RecommendationPanelView.h"
#include "App/Modes/PageDrawing/Recommendations/RecommendationProviders.h"

namespace App::PageDrawing {

// Fills the panel's cards: the first with a character of the same world, the others from elsewhere.
class RecommendedCards : public Tracked {
 public:
  RecommendedCards(RecommendationPanelView& view, CurrentWorldCardProvider& currentWorld,
                   OtherWorldCardProvider& otherWorlds, CharacterCardFiller& filler,
                   ISecondMenuNotificationsSaverService& notificationsSaver)
      : _view(view),
        _currentWorldCardProvider(currentWorld),
        _otherWorldCardProvider(otherWorlds),
        _filler(filler),
        _notificationsSaver(notificationsSaver) {}

  // False when there aren't enough characters, or not all pictures can be had: then none are offered.
  Task<bool> PrepareAsync(CancellationToken token);

 private:
  RecommendationProvider& ProviderOf(std::size_t slot) const;

  Ref<RecommendationPanelView> _view;
  CurrentWorldCardProvider& _currentWorldCardProvider;
  OtherWorldCardProvider& _otherWorldCardProvider;
  CharacterCardFiller& _filler;
  ISecondMenuNotificationsSaverService& _notificationsSaver;
};

}  // namespace App::PageDrawing
