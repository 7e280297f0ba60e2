#include "App/Modes/Characters/Menus/Worlds/MenuContent.h"

#include "App/Shell/SafeArea.h"
#include "Storage/Preferences.h"
#include "Toolkit/Screen/DeviceKind.h"
#include "UI/FollowScreen.h"

namespace App::Characters {
namespace {

constexpr const char* PositionKey = "key_pos_scroll_main_menu";  // the intro deletes it
constexpr const char* DeeplinkKey = "deeplink_pack";
constexpr float ShowShelfBefore = 0.8f, HideShelfAfter = 0.95f;

}  // namespace

void MenuContent::OnCreated() {
  UI::FollowScreen({*this, &MenuContent::SetSettingsContent});
  scroll->changed.Add(*this, &MenuContent::OnScrollPositionChanged);
}

void MenuContent::SetSettingsContent() {
  using namespace Toolkit;
  const float side = DeviceKindFor::WorldsMenu() == DeviceKind::LongPhone ? 160 : 84;
  parentContent->Pad({Shell::FromLeftSide(side), 0, Shell::FromRightSide(side), 0});
}

void MenuContent::OnScrollPositionChanged(Vec2 position) {
  _lastPosX = scroll->content->AnchoredPosition().x;
  if (_isMoreAppsHide && position.x < ShowShelfBefore) {
    shelf->TryShowShelf();
    _isMoreAppsHide = false;
  } else if (!_isMoreAppsHide && position.x > HideShelfAfter) {
    shelf->HideShelf();
    _isMoreAppsHide = true;
  }
}

void MenuContent::LoadPositionScroll() {
  Preferences& saved = Preferences::Current();
  if (!saved.Has(PositionKey)) return;
  _lastPosX = saved.GetFloat(PositionKey);
  saved.Delete(PositionKey);
  UI::ForceLayout();
  scroll->content->At({_lastPosX, scroll->content->AnchoredPosition().y});
}

void MenuContent::SavePositionScroll() const { Preferences::Current().SetFloat(PositionKey, _lastPosX); }

// Deletes a stored link to the festive world: it counts as followed once this menu is open.
void MenuContent::CheckDeeplink() {
  Preferences& saved = Preferences::Current();
  if (saved.GetString(DeeplinkKey) == "christmas") saved.SetString(DeeplinkKey, "");
}

}  // namespace App::Characters
