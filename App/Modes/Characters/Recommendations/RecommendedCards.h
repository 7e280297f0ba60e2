#pragma once
#include "App/Modes/Characters/Menus/Cards/CharacterCardFiller.h"
#include "App/Modes/Characters/Menus/Gallery/WorldGalleryNotificationsSaverService.h"
#include "App/Modes/Characters/Recommendations/RecommendationPanelView.h"
#include "App/Modes/Characters/Recommendations/RecommendationProviders.h"

namespace App::Characters {

// Fills the panel's cards: the first with a character of the same world, the others from elsewhere.
class RecommendedCards : public Tracked {
 public:
  RecommendedCards(RecommendationPanelView& view, CurrentWorldCardProvider& currentWorld,
                   OtherWorldCardProvider& otherWorlds, CharacterCardFiller& filler,
                   WorldGalleryNotificationsSaverService& notificationsSaver)
      : _view(view),
        _currentWorldCardProvider(currentWorld),
        _otherWorldCardProvider(otherWorlds),
        _filler(filler),
        _notificationsSaver(notificationsSaver) {}

  // A character whose picture can't be had, for instance without a network, gives way to another. Returns
  // false when there aren't enough: then none are offered.
  Task<bool> PrepareAsync(CancellationToken token);

 private:
  Task<bool> FillAsync(std::size_t slot, CancellationToken token);
  RecommendationProvider& ProviderOf(std::size_t slot) const;

  Ref<RecommendationPanelView> _view;
  CurrentWorldCardProvider& _currentWorldCardProvider;
  OtherWorldCardProvider& _otherWorldCardProvider;
  CharacterCardFiller& _filler;
  WorldGalleryNotificationsSaverService& _notificationsSaver;
};

}  // namespace App::Characters
