/*
 * Sets the margins of the main menu's row and carries its scroll position over to the next visit
 * through Preferences.
 */
#include "App/Modes/PageDrawing/Menus/Worlds/MenuContent.h"

#include "App/DeviceInfo/DeviceInfo.h"
#include "Storage/Preferences.h"

namespace App::PageDrawing {
namespace {

constexpr const char* PositionKey = "key_pos_scroll_main_menu";  // the intro deletes it
constexpr const char* DeeplinkKey = "deeplink_pack";

}  // namespace

void MenuContent::OnCreated() {
  SetSettingsContent();
  _scroll->Changed.Add(*this, &MenuContent::OnScrollPositionChanged);
}

void MenuContent::SetSettingsContent() {
  const float side = DeviceInfo::IsDeviceRatioBiggerThan2() ? 160 : 84;
  _parentContent->Pad({side, 0, side, 0});
}

void MenuContent::LoadPositionScroll() {
  Preferences& saved = Preferences::Current();
  if (!saved.Has(PositionKey)) return;
  _lastPosX = saved.GetFloat(PositionKey);
  // A saved position serves once; without a new SavePositionScroll() the next menu starts unmoved.
  saved.Delete(PositionKey);
  // The row is laid out first, so that the position is set on content of its final size.
  UI::ForceLayout();
  _scroll->content->At({_lastPosX, _scroll->content->AnchoredPosition().y});
}

void MenuContent::SavePositionScroll() const { Preferences::Current().SetFloat(PositionKey, _lastPosX); }

// The link to the festive pack leads nowhere once the menu was seen.
void MenuContent::CheckDeeplink() {
  Preferences& saved = Preferences::Current();
  // Other values of the link are left as they are.
  if (saved.GetString(DeeplinkKey) == "christmas") saved.SetString(DeeplinkKey, "");
}

}  // namespace App::PageDrawing
