#include "Scene/Scenes.h"
#include "Toolkit/UIKit/ClickSound.h"
#include "Workshop/Behaviours/AppBehaviours.h"
#include "Workshop/Behaviours/ForEditors.h"
#include "Workshop/Behaviours/MenuParts.h"
#include "Workshop/Behaviours/OlderHelpers.h"
#include "Workshop/Behaviours/SmallBehaviours.h"
#include "Workshop/Buttons/Checkbox.h"
#include "Workshop/Exhibits/Exhibit.h"
#include "Workshop/Exhibits/HelperBenches.h"
#include "Workshop/Overlays/AlertKitUIAdapter.h"

namespace Workshop {
namespace {

constexpr Color Pink = Color::Hex(0xEF5B8C);

void ShowLink(const Exhibit& exhibit) {
  UI::Label& text = exhibit.AddText("Our <link=\"privacy\">privacy page</link>");
  text.isTouchable = true;
  text.Object().AddComponent<LinkOpenerOld>();
}

void SwitchFrameRate() {
  if (auto* stats = Scenes::Current().FindComponent<FpsStats>()) return stats->Object().Destroy();
  Scenes::Current().Root().AddChild("Frame Rate", [](SceneObject& object) {
    UI::Canvas& canvas = UI::AddCanvas(object, "Canvas", 30000);
    object.AddComponent<FpsStats>().fpsText =
        UI::AddText(canvas, "Text").Dock(UI::TopRight).Size(260, 70).Color(Ink).Untouchable();
  });
}

void ShowFrameRate(const Exhibit& exhibit) {
  exhibit.AddText("FPS");
  exhibit.OnTap(SwitchFrameRate);
}

void ShowSceneInformation(const Exhibit& exhibit) {
  exhibit.AddText("\"" + SceneInformation::CrossSceneInformation() + "\"");
  exhibit.OnTap([] {
    SceneInformation::CrossSceneInformation() += "Hi! ";
    Scenes::Current().Load(Scenes::Current().ActiveName()).Forget();
  });
}

void ShowNotificationSettings(const Exhibit& exhibit) {
  const NotificationSettings settings{.days = 3, .hours = 12};
  exhibit.AddText(std::to_string(settings.days) + " days, " + std::to_string(settings.hours) + " hours");
}

void ShowAlert(const Exhibit& exhibit) {
  UI::Label& answer = exhibit.AddText("?");
  const auto note = [label = Ref(answer)](const char* text) {
    return [label, text] {
      if (label) label->Say(text);
    };
  };
  exhibit.OnTap([note] {
    Toolkit::Alert("An alert", "The app draws it, not the device.")
        .SetPositiveButton("Good", note("Good"))
        .SetNegativeButton("Bad", note("Bad"))
        .Show();
  });
}

void ShowCheckbox(const Exhibit& exhibit) {
  UI::Image& ground = UI::AddImage(exhibit.stage, "Ground").Size(130, 130).Round(20).Color(Ink).Untouchable();
  UI::Button& mark = UI::AddButton(ground, "Mark", "UI/ButtonDecline").Size(100, 100);
  auto& state = mark.Object().AddComponent<Toolkit::StateButton>();
  state.button = mark;
  state._stateImage = UI::SpriteNamed("UI/ButtonAccept");
  mark.pressedSprite = nullptr;
  auto& checkbox = mark.Object().AddComponent<Checkbox>();
  checkbox._background = ground;
  checkbox.StateButton = state;
  checkbox._color = Ink, checkbox._pressedColor = Pink;
  mark.OnClick(checkbox, &Checkbox::ChangeState).Object().AddComponent<Toolkit::ClickSound>();
}

void ShowDecolorer(const Exhibit& exhibit) {
  UI::Image& picture = exhibit.AddPicture("UI/ButtonPaint");
  auto& decolorer = picture.Object().AddComponent<Decolorer>();
  decolorer._decolorMaterial = Tinted({0.4f, 0.4f, 0.4f, 1});
  exhibit.OnTap([&] { picture.material ? decolorer.Color() : decolorer.Decolor(); });
}

void ShowClicksAndDrags(const Exhibit& exhibit) {
  UI::Label& text = exhibit.AddText("Tap or drag here");
  text.isTouchable = true;
  text.Object().AddComponent<ClickCollider>()._clickHandler.Add(text, [&text] { text.Say("Tapped"); });
  auto& drags = text.Object().AddComponent<DragEventListener>();
  drags.OnDragBegin.Add(text, [&text] { text.Say("A drag began"); });
  drags.OnDragEnd.Add(text, [&text] { text.Say("A drag ended"); });
}

void ShowMarks(const Exhibit& exhibit) {
  const auto heart = [&](float x) -> SceneObject& {
    return exhibit.AddPicture().Size(60, 60).At(x, 0).Color(Pink).Object();
  };
  heart(-105).AddComponent<TestScript>();
  heart(-35).AddComponent<DebugBehavior>();
  heart(35).AddComponent<DebugGameCanvas>();
  heart(105).AddComponent<BackButtonMover>();
}

void ShowColorsPage(const Exhibit& exhibit) {
  UI::Label& answer = exhibit.AddText("Colours?").Stretch(0, 95, 0, 0);
  const auto add = [&](const char* name, const char* sprite, float x) -> UI::Button& {
    return UI::AddButton(exhibit.stage, name, sprite)
        .Size(85, 85)
        .At(x, -35)
        .OnClick(answer, [&answer, name] { answer.Say(name); });
  };
  auto& page = exhibit.stage.AddComponent<ColorsPageView>();
  page.YesButton = add("Yes", "UI/ButtonAccept", -95);
  page.NoButton = add("No", "UI/ButtonDecline", 0);
  page.SkipButton = add("Skip", "UI/ButtonNext", 95);
}

void ShowMenuSounds(const Exhibit& exhibit) {
  exhibit.AddPicture("UI/ButtonPlay");
  const MenuCharacterSound sounds{.vexiHelloClip = Audio::Current().Clip("Sounds/MascotHello")};
  exhibit.OnTap([sounds] { Audio::Current().Play(sounds.vexiHelloClip, {}); });
}

}  // namespace

void BuildOlderHelpers(SceneObject& scene, UI::Canvas& canvas) {
  UI::Grid& grid = AddExhibits(canvas);
  ShowLink(AddExhibit(grid, "Link", "A link in a text, as it was opened once"));
  ShowFrameRate(AddExhibit(grid, "FrameRate", "Tap: frames a second on every screen, or no more"));
  ShowSceneInformation(AddExhibit(grid, "ForNextScene", "Tap: a text is left for the next scene"));
  ShowNotificationSettings(AddExhibit(grid, "Reminder", "The wait for a reminder, as a record"));
  ShowAlert(AddExhibit(grid, "OwnAlert", "Tap: an alert within the scene"));
  ShowCheckbox(AddExhibit(grid, "Checkbox", "A box to tick, with its click"));
  ShowDecolorer(AddExhibit(grid, "Decolorer", "Tap: another material, and its own again"));
  ShowClicksAndDrags(AddExhibit(grid, "Touches", "Tells of taps and drags"));
  ShowMarks(AddExhibit(grid, "Marks", "Four marked hearts: the two for debugging are gone"));
  ShowColorsPage(AddExhibit(grid, "ColorsPage", "A question that the first start no longer asks"));
  ShowMenuSounds(AddExhibit(grid, "MenuSounds", "Tap: the greeting of a menu's mascot"));
  AlertKitUIAdapter::AddTo(UI::AddCanvas(scene, "Alerts", 10).Object()).ShowAllAlerts();
}

}  // namespace Workshop
