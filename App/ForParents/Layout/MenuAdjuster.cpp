#include "App/ForParents/Layout/MenuAdjuster.h"

#include "App/ForParents/Layout/PanelTweens.h"
#include "App/ForParents/Layout/ParentsStyle.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::ForParents {
namespace {

constexpr float TabletMenuWidth = 216, PhoneMenuWidth = 382;
constexpr float BackHeight = 150, TopHeight = 132, Margin = 16;

// What cut-outs take of the screen, in units of the canvas.
struct CutOut {
  float left = 0, right = 0, top = 0;

  explicit CutOut(Vec2 canvas) {
    const Screen& screen = Screen::Current();
    const Rect safe = screen.SafeArea();
    left = safe.x / screen.Size().x * canvas.x;
    right = (screen.Size().x - safe.Max().x) / screen.Size().x * canvas.x;
    top = (screen.Size().y - safe.y - safe.height) / screen.Size().y * canvas.y;
  }
};

float DrawerShare() {
  if (Toolkit::ScreenUtils::GetAspectRatio() >= 2.5f) return 0.7f;
  return Adjuster::IsTablet() ? 0.35f : 0.6f;
}

}  // namespace

void MenuAdjuster::UpdateLayout() {
  const bool isUpright = IsVertical();
  menuTop->Object().SetActive(isUpright);
  back->Object().SetActive(!isUpright);
  if (std::exchange(_wasUpright, isUpright) != isUpright) {
    KillTweens(menu->Object());
    menu->Object().SetActive(!isUpright);
    fadeButton->Object().SetActive(false);
  }
  isUpright ? ArrangeDrawer() : ArrangeColumn();
}

void MenuAdjuster::ArrangeColumn() {
  const CutOut cutOut(UI::RectOf(Object()).Size());
  const float width = IsTablet() ? TabletMenuWidth : PhoneMenuWidth;
  const bool fromRight = ReadsFromRight();
  const float left = fromRight ? 0 : cutOut.left, right = fromRight ? cutOut.right : 0;  // of the menu
  const float backFromEdge = left + right + (IsTablet() ? 52.0f : 20.0f);
  menu->Dock(Side(UI::TopLeft)).StretchY().Width(width + left + right).At(0, 0);
  pages->Stretch(cutOut.left + (fromRight ? 0 : width), 0, cutOut.right + (fromRight ? width : 0), 0);
  back->At(Along(backFromEdge), -20);
  menuItemsContainer->Pad({left + Margin, Margin, right + Margin, BackHeight});
  ArrangeItems(width, IsTablet());
}

void MenuAdjuster::ArrangeDrawer() {
  const Vec2 size = UI::RectOf(Object()).Size();
  const CutOut cutOut(size);
  const float width = size.x * DrawerShare();
  menuTop->Height(TopHeight + cutOut.top);
  pages->Stretch(0, 0, 0, TopHeight + cutOut.top);
  menu->Dock(Side(UI::TopLeft)).StretchY().Width(width);
  menuItemsContainer->Pad({Margin, Margin, Margin, 80 + cutOut.top});
  ArrangeItems(width, false);
}

void MenuAdjuster::ArrangeItems(float width, bool isNarrow) {
  for (const auto& item : menuItemsContainer->Object().Children()) {
    UI::RectOf(*item).Size({width - 2 * Margin, UI::RectOf(*item).Size().y});
    item->Get<MenuItemAdjuster>().Arrange(isNarrow);
  }
}

void MenuAdjuster::SwitchMenu() {
  if (!IsVertical()) return;
  const bool closes = menu->Object().IsActive();
  fadeButton->Object().SetActive(!closes);
  closes ? PanelTweens::HideWithSlide(menu->Object()) : PanelTweens::ShowWithSlide(menu->Object());
}

}  // namespace App::ForParents
