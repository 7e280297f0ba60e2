#include "App/SceneTransition/CommonNavigationController.h"

#include "App/Menus/RateUs.h"
#include "App/Shell/Constants.h"
#include "Async/Waits.h"

namespace App::SceneTransition {

void CommonNavigationController::Inject(SceneTransitionService& sceneLoaderService,
                                        Sounds::CommonSounds& commonSounds,
                                        ContentDelivery::ContentDeliveryService& contentDeliveryService) {
  _sceneLoaderService = &sceneLoaderService;
  _commonSounds = &commonSounds;
  _contentDeliveryService = &contentDeliveryService;
}

void CommonNavigationController::OnCreated() {
  homeButton->OnClick(*this, &CommonNavigationController::BackToMenu);
  if (!Constants::IsPaintSaved() || !Menus::RateUs::instance()) return;
  Menus::RateUs::instance()->IncreamentScore(1);
  Constants::IsPaintSaved() = false;
}

void CommonNavigationController::BackToMenu() {
  _commonSounds->PlaySound_BackTap();
  _commonSounds->PlaySound_MenuWhoosh();
  const Ref<CommonNavigationController> self = *this;
  _sceneLoaderService->LoadScene("MainMenu", nullptr, [self] { return self->UnloadIcons(); }).Forget();
}

Task<> CommonNavigationController::UnloadIcons() {
  co_await Delay(0.5);
  _contentDeliveryService->UnloadBundleFromMemoryByType<ContentDelivery::DownloadedLevelIcon>().Forget();
}

}  // namespace App::SceneTransition
