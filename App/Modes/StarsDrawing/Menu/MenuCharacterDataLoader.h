#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/Modes/StarsDrawing/Content/CharacterBundles.h"
#include "App/Modes/StarsDrawing/Content/ChosenStars.h"

namespace App::StarsDrawing {

// Brings the pictures of characters that the child hasn't drawn yet, and lets go of them with the menu. It
// also sees to it that a character can be opened.
class MenuCharacterDataLoader : public Tracked, public IDisposable {
 public:
  explicit MenuCharacterDataLoader(ContentDelivery::ContentDeliveryService& contentDeliveryService)
      : _contentDeliveryService(contentDeliveryService) {}

  // None when it isn't on the device and can't be fetched either.
  Task<Shared<Sprite>> LoadFromBundle(StarsDrawingMenuCardViewData card, CancellationToken token);
  Task<bool> IsOnDeviceAsync(const StarsDrawingMenuCardViewData& card, CancellationToken token);
  Task<bool> FetchCharacterAsync(StarsDrawingMenuCardViewData card, CancellationToken token);

  void Dispose() override {
    _contentDeliveryService.UnloadBundleFromMemoryByType<DownloadedStarsIcon>().Forget();
  }

 private:
  ContentDelivery::ContentDeliveryService& _contentDeliveryService;
};

}  // namespace App::StarsDrawing
