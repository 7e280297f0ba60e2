#include "Workshop/Behaviours/CommonNavigationController.h"

#include "App/Menus/RateUs.h"
#include "App/Shell/SavedPaintFlag.h"
#include "Async/Waits.h"

namespace Workshop {

void CommonNavigationController::OnCreated() {
  homeButton->OnClick(*this, &CommonNavigationController::BackToMenu);
  if (!App::SavedPaintFlag::IsPaintSaved() || !App::Menus::RateUs::instance()) return;
  App::Menus::RateUs::instance()->IncrementScore(1);
  App::SavedPaintFlag::IsPaintSaved() = false;
}

void CommonNavigationController::BackToMenu() {
  _commonSounds->PlaySound_BackTap();
  _commonSounds->PlaySound_MenuWhoosh();
  const Ref<CommonNavigationController> self = *this;
  _sceneLoaderService->LoadScene("MainMenu", nullptr, [self] { return self->UnloadIcons(); }).Forget();
}

Task<> CommonNavigationController::UnloadIcons() {
  co_await Delay(0.5);
  _contentDeliveryService->UnloadBundleFromMemoryByType<App::ContentDelivery::DownloadedCharacterIcon>()
      .Forget();
}

}  // namespace Workshop
