#include "App/OtherApps/ShelfItemView.h"

#include <algorithm>

#include "App/OtherApps/ShelfLocals.h"
#include "App/ParentSettings/ParentsAreaEvents.h"
#include "Async/Waits.h"
#include "Toolkit/Native/DeviceCalls.h"

namespace App::OtherApps {

void ShelfItemView::SetItemInfo(const Shared<Sprite>& picture, const ShelfItem& app) {
  _app = app;
  icon->SetSprite(picture);
  title->Say(app->title);
  description->Say(app->description);
  if (featuredText) featuredText->Say(ShelfLocals::GetDefaultLanguageFeatured());
  UpdateIfCanOpenApp();
}

void ShelfItemView::UpdateIfCanOpenApp() {
  _canOpenApp = Toolkit::DeviceCalls::CanOpenApplication(_app->bundleId);
  buttonText->Say(_canOpenApp ? ShelfLocals::GetDefaultLanguageOpen()
                              : ShelfLocals::GetDefaultLanguageGetNow());
}

int ShelfItemView::Position() const {
  if (itemType == ItemType::BigBanner) return 1;
  const auto& row = Object().Parent()->Children();
  const auto self = std::ranges::find(row, &Object(), [](const auto& child) { return &*child; });
  return int(self - row.begin()) + 2;
}

void ShelfItemView::OnGetNowButtonPressed() {
  const std::string area = itemType == ItemType::SmallBanner ? "list" : "banner";
  ParentSettings::ParentsAreaEvents::Current().onGetNowButtonClicked(_app->bundleId, Position(), _canOpenApp,
                                                                     area);
  _commonSounds->PlaySound_ChooseTap();
  DisableButton().Forget();
  onItemClick(_canOpenApp, _app);
}

Task<> ShelfItemView::DisableButton() {
  getNowButton->Picture().isTouchable = false;
  co_await Delay(LockTime, Lifetime());
  getNowButton->Picture().isTouchable = true;
}

}  // namespace App::OtherApps
