#pragma once
#include "App/OtherApps/ShelfItemView.h"

namespace App::OtherApps {

// A page of the maker's other apps: one on a banner, the others in a grid below it.
class ShelfList : public Component {
 public:
  Required<UI::Button> closeBtn{*this, "closeBtn"};
  Required<AShelfItem> bigBanner{*this, "bigBanner"};
  Required<UI::Grid> allGames{*this, "allGames"};

 protected:
  // Without its picture an app is left out, and there is none.
  AShelfItem* LoadImageAndSetupWithTexture(const ShelfItem& app, ItemType itemType);
  void TellThatItIsClosed() const;

  ShelfItems shelfItems;
};

}  // namespace App::OtherApps
