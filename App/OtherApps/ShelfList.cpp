#include "App/OtherApps/ShelfList.h"

#include "App/OtherApps/LoadPNG.h"
#include "App/OtherApps/ShelfData.h"
#include "App/OtherApps/ShelfLook.h"

namespace App::OtherApps {

ShelfItemView* ShelfList::LoadImageAndSetupWithTexture(const ShelfItem& app, ItemType itemType) {
  const bool isBanner = itemType == ItemType::BigBanner;
  const auto texture = LoadPNG(ShelfData::GetShelfFilePath(isBanner ? app->banner : app->icon));
  if (!texture) return nullptr;
  ShelfItemView& item = isBanner ? *bigBanner : AddShelfItem(*allGames);
  item.SetItemInfo(MakeShared<Sprite>(texture), app);
  item.itemType = itemType;
  item.Object().SetActive(true);
  return &item;
}

void ShelfList::TellThatItIsClosed() const {
  if (!shelfItems.empty()) ShelfRotation::Current().OnShelfClosed(shelfItems.front()->bundleId);
}

}  // namespace App::OtherApps
