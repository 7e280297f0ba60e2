#include "App/OtherApps/ShelfScene.h"

#include "App/BackButton/EscapeButtonClickHandler.h"
#include "App/OtherApps/ShelfData.h"
#include "App/OtherApps/ShelfLook.h"
#include "App/ParentSettings/ParentsAreaEvents.h"
#include "App/ParentalGate/ParentalGateMath.h"
#include "Device/Device.h"
#include "Storage/SafeName.h"
#include "Toolkit/Native/MyNativeBindings.h"
#include "Toolkit/Pictures/LoadPNG.h"

namespace App::OtherApps {

using BackButton::EscapeButtonClickHandler;
using ParentSettings::ParentsAreaEvents;

void ShelfScene::OnCreated() {
  closeBtn->OnClick(*this, &ShelfScene::OnCloseButtonPresses);
  EscapeButtonClickHandler::Subscribe({*this, &ShelfScene::OnCloseButtonPresses});
}

void ShelfScene::OnStart() {
  shelfItems = ShelfRotation::Current().apps;
  LoadAllShelfItems();
}

void ShelfScene::LoadAllShelfItems() {
  for (bool isFirst = true; const ShelfItem& app : shelfItems) {
    if (!isFirst && IsInstalled(*app)) continue;
    LoadImageAndSetupWithTexture(app, isFirst ? ItemType::BigBanner : ItemType::SmallBanner);
    isFirst = false;
  }
}

// Without its picture an app is left out.
void ShelfScene::LoadImageAndSetupWithTexture(const ShelfItem& app, ItemType itemType) {
  const bool isBanner = itemType == ItemType::BigBanner;
  const auto texture = Toolkit::LoadPNG(ShelfData::GetShelfFilePath(isBanner ? app->banner : app->icon));
  if (!texture) return;
  AShelfItem& item = isBanner ? *bigBanner : AddShelfItem(*allGames);
  item.SetItemInfo(MakeShared<Sprite>(texture), app);
  item.itemType = itemType;
  item.OnItemClick.Add(*this, &ShelfScene::OnItemClick);
  item.Object().SetActive(true);
}

void ShelfScene::OnItemClick(bool canOpenApp, const ShelfItem& app) {
  if (!_isFirstClick) return OpenApp(canOpenApp, *app);
  ParentsAreaEvents::Current().OnShelfParentalGateOpened();
  const auto pass = [this, canOpenApp, app] {
    ParentsAreaEvents::Current().OnShelfParentalGatePassed();
    OpenApp(canOpenApp, *app);
    _isFirstClick = false;
  };
  ParentalGate::ParentalGateMath::Instance()->Show({*this, pass});
}

void ShelfScene::OpenApp(bool canOpenApp, const ShelfItemInfo& app) {
  if (!canOpenApp && app.url.empty()) return;
  ShelfRotation::Current().OnNotInstalledAppHasOpened(app.bundleId);
  if (canOpenApp)
    Device::Current().StartActivity({.action = "android.intent.action.MAIN", .address = app.bundleId});
  else
    Toolkit::MyNativeBindings::OpenURL("market://details?id=" + app.bundleId);
}

void ShelfScene::OnCloseButtonPresses() {
  if (!shelfItems.empty()) ShelfRotation::Current().OnCloseForParents(shelfItems.front()->bundleId);
  _commonSounds->PlaySound_BackTap();
  _sceneLoader->LoadScene("ModeMenu").Forget();
}

}  // namespace App::OtherApps
