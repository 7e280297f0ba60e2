#pragma once
#include "App/OtherApps/ShelfItemInfo.h"
#include "App/Sounds/CommonSounds.h"
#include "Graphics/Sprite.h"
#include "UI/UI.h"

namespace App::OtherApps {

using namespace Engine;

enum class ItemType { BigBanner, SmallBanner };

// One app on the shelf: its picture, what it is, and a button that opens it or its page in the store.
class ShelfItemView : public Component {
 public:
  static constexpr double LockTime = 1;

  Event<bool, const ShelfItem&> onItemClick;  // whether it is installed

  Required<UI::Image> icon{*this, "icon"};
  Required<UI::Label> title{*this, "title"};
  Required<UI::Label> description{*this, "description"};
  Required<UI::Button> getNowButton{*this, "getNowButton"};
  Required<UI::Label> buttonText{*this, "buttonText"};
  Ref<UI::Label> featuredText;
  ItemType itemType = ItemType::SmallBanner;

  void SetItemInfo(const Shared<Sprite>& picture, const ShelfItem& app);
  void OnCreated() override { getNowButton->OnClick(*this, &ShelfItemView::OnGetNowButtonPressed); }

 private:
  void UpdateIfCanOpenApp();
  void OnGetNowButtonPressed();
  Task<> DisableButton();
  int Position() const;  // from 1 on; the banner is the first

  Needs<Sounds::CommonSounds> _commonSounds{*this};
  ShelfItem _app;
  bool _canOpenApp = false;
};

}  // namespace App::OtherApps
