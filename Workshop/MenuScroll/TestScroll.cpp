#include "Workshop/MenuScroll/TestScroll.h"

#include "Core/Log.h"
#include "Scene/Templates.h"

namespace Workshop {
namespace {

constexpr int ItemCount = 7;
constexpr float Space = 100;

void Tell(const SceneObject* item) { Log::Info("menu item: " + (item ? item->Name() : std::string("none"))); }

}  // namespace

void TestScroll::OnStart() {
  Items items;
  for (int number = 1; number <= ItemCount; ++number) {
    items.emplace_back(Templates::Current().Instantiate(menuItem, Object()));
    UI::AddText(*items.back(), "Number", std::to_string(number))
        .Stretch()
        .FontSize(200)
        .Color(Ink)
        .Untouchable();
  }
  CreateScrollView(items, Space);
  SetTouchEnabled(true);
}

void TestScroll::OnItemClicked(SceneObject* item) { Tell(item); }
void TestScroll::OnInnerItemClicked(SceneObject* touched) { Tell(touched); }

void BuildMenuScroll(SceneObject& scene, UI::Canvas&) {
  Templates::Current().Define("ScrollItem", [](SceneObject& item) {
    item.AddComponent<UI::Image>().Sprite("UI/PopupWindow").Size(420, 420);
  });
  UI::AddCanvas(scene, "Menu").Object().AddComponent<TestScroll>().menuItem = "ScrollItem";
}

}  // namespace Workshop
