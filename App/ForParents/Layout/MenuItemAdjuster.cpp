#include "App/ForParents/Layout/MenuItemAdjuster.h"

#include "App/ForParents/Widgets/ClickSound.h"

namespace App::ForParents {

void MenuItemAdjuster::Activate() {
  button->ChangeState();
  pointer->Object().SetActive(true);
  page->SetActive(true);
}

void MenuItemAdjuster::ResetItem() {
  button->ResetState();
  pointer->Object().SetActive(false);
  page->SetActive(false);
}

void MenuItemAdjuster::Arrange(bool isNarrow) {
  UI::RectOf(Object()).Size({UI::RectOf(Object()).Size().x, isNarrow ? 152.0f : 104.0f});
  if (isNarrow) {
    icon->Dock(UI::Top).At(0, -14).Size(84, 84);
    name->Stretch(6, 8, 6, 100).FitFont(SmallSize, 15).Align(TextAlign::Center);
    return;
  }
  const bool fromRight = ReadsFromRight();
  icon->Dock(Side(UI::Left)).At(Along(18), 0).Size(68, 68);
  name->Stretch(fromRight ? 16 : 104, 8, fromRight ? 104 : 16, 8).FitFont(31, 18).Align(LineStart());
}

MenuItemAdjuster& AddMenuItem(UI::Parent items, const std::string& name, const std::string& term,
                              const std::string& icon) {
  SceneObject& item = items.object.AddChild(name, [&](SceneObject& object) {
    UI::Image& ground = object.AddComponent<UI::Image>().Color(Clear);
    UI::Button& button = UI::MakeButton(ground);
    auto& self = object.AddComponent<MenuItemAdjuster>();
    self.pointer = UI::AddImage(object, "Pointer").Color(Sun).Round(22).Stretch().Untouchable().Hide();
    self.icon = UI::AddImage(object, "Icon", icon).Untouchable();
    self.name = UI::AddTerm(object, "Name", term).Color(Ink);
    self.button = object.AddComponent<StateButton>();
    self.button->button = button;
    self.button->stateColor = Clear;
    object.AddComponent<ClickSound>();
  });
  return item.Get<MenuItemAdjuster>();
}

}  // namespace App::ForParents
