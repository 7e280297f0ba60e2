#include "App/ForParents/Pages/OrientationToggle.h"

#include "App/ForParents/Layout/ParentsStyle.h"
#include "App/ForParents/Widgets/ClickSound.h"
#include "Assets/SettingsAssets.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::ForParents {
namespace {

using namespace Toolkit;

constexpr float Size = 96, FromEnd = 64, Distance = 108;

StateButton& AddButton(UI::Parent row, const std::string& icon, float fromEnd) {
  SceneObject& object = row.object.AddChild(icon, [&](SceneObject& control) {
    UI::Button& button = UI::MakeButton(control.AddComponent<UI::Image>().Color(Clear).Round(20));
    button.Anchor(Side(UI::Right)).At(Along(-fromEnd), 0).Size(Size, Size);
    UI::AddImage(control, "Icon", "Parents/" + icon).Size(76, 76).Untouchable();
    auto& state = control.AddComponent<StateButton>();
    state.button = button;
    state.stateColor = Sun;
    control.AddComponent<ClickSound>();
  });
  return object.Get<StateButton>();
}

}  // namespace

GameEvent& OrientationToggleBehaviour::OrientationEvent() {
  return SettingsAssets::Get<GameEvent>("Orientation");
}

void OrientationToggleBehaviour::OnCreated() {
  const std::string stored =
      AppSavedPrefs::GetString(AppSection::Core, AppStorageKey::Orientation, "horizontal");
  (stored == "horizontal" ? buttonHorizontal : buttonVertical)->ChangeState();
  for (StateButton* button : {&*buttonVertical, &*buttonHorizontal})
    button->button->OnClick(*this, [this, button] { Toggle(*button); });
}

void OrientationToggleBehaviour::Toggle(StateButton& button) {
  if (button.IsPressedState()) return;
  buttonVertical->ChangeState();
  buttonHorizontal->ChangeState();
  OrientationEvent().Invoke();
}

void AddOrientationButtons(SceneObject& row) {
  StateButton& upright = AddButton(row, "Upright", FromEnd + Distance);
  StateButton& sideways = AddButton(row, "Sideways", FromEnd);
  row.AddChild("Toggle", [&](SceneObject& object) {
    auto& toggle = object.AddComponent<OrientationToggleBehaviour>();
    toggle.buttonVertical = upright;
    toggle.buttonHorizontal = sideways;
  });
}

}  // namespace App::ForParents
