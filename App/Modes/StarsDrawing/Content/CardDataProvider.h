#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/ContentDelivery/Manifests/ContentManager.h"
#include "App/Modes/StarsDrawing/Content/CharacterBundles.h"
#include "App/Modes/StarsDrawing/Content/ChosenStars.h"
#include "App/Modes/StarsDrawing/Content/StarsInitData.h"

namespace App::StarsDrawing {

// Loads the character that was chosen in the menu, and holds it as long as the game lives.
class CardDataProvider : public Tracked, public IDisposable {
 public:
  CardDataProvider(ChosenStars& chosen, ContentDelivery::ContentDeliveryService& contentDeliveryService,
                   ContentDelivery::ContentManager& contentManager)
      : _chosen(chosen), _contentDeliveryService(contentDeliveryService), _contentManager(contentManager) {}

  // Never none: a character that can't be had is a failure.
  Task<std::shared_ptr<StarsInitData>> GetInitDataAsync(CancellationToken token);
  void Dispose() override;

 private:
  Task<int> FindVersion(CancellationToken token);

  ChosenStars& _chosen;
  ContentDelivery::ContentDeliveryService& _contentDeliveryService;
  ContentDelivery::ContentManager& _contentManager;
  std::shared_ptr<DownloadedStars> _downloadedCharacter;
};

}  // namespace App::StarsDrawing
