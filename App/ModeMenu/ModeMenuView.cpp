#include "App/ModeMenu/ModeMenuView.h"

#include "Async/Waits.h"

namespace App::ModeMenu {

Task<> ModeMenuView::SpawnCardsAsync() {
  co_await NextFrame(Lifetime());
  _firstLaunchInfoService->SaveFirstLaunch();
}

}  // namespace App::ModeMenu
