#include "App/Menus/CardsGallery/GalleryControllerBase.h"

#include "Async/Waits.h"

namespace App::Menus {

Task<> GalleryControllerBase::Init(CancellationToken token) {
  _analyticsSender.ResetAnalyticsImage();
  while (_sceneTransitionService.IsLoadingScreenActive()) {
    if (token.IsCancelled()) co_return;
    co_await NextFixedStep(token);
  }
  if (token.IsCancelled()) co_return;
  _isSubscribed = true;
  Subscribe();
}

}  // namespace App::Menus
