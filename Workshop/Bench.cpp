#include "Workshop/Bench.h"

#include "App/Menus/MenuBackgrounds.h"
#include "App/OtherApps/ShelfConfig.h"
#include "Graphics/Camera.h"
#include "Graphics/Screen.h"
#include "Scene/Scenes.h"
#include "UI/FollowScreen.h"
#include "Workshop/WayBack.h"

namespace Workshop {
namespace {

// What is written on it can be read on any background.
UI::Image& AddPaper(UI::Canvas& canvas, const std::string& name) {
  return UI::AddImage(canvas, name).Color(White.WithAlpha(0.9f)).Round(24).Untouchable();
}

}  // namespace

SceneObject& Persistent(const std::string& name, const SceneObject::Builder& build) {
  SceneObject& persistent = Scenes::Current().Persistent();
  SceneObject* object = persistent.FindChild(name);
  return object ? *object : persistent.AddChild(name, build);
}

void Bench::Define() const {
  Scenes::Current().Define(name, [bench = *this](SceneObject& scene) {
    if (bench.showsWorld)
      scene.AddChild("Camera").AddComponent<Camera>().clearColor = Color::Hex(0x9CD9F9);
    else
      App::Menus::AddMenuBackground(scene);
    UI::Canvas& canvas = UI::AddCanvas(scene, "Screen");
    if (!bench.title.empty()) AddHeading(canvas, bench.title).At(200, -50).Size(480, 100);
    if (!bench.about.empty())
      AddNote(canvas, "About", bench.about).Dock(UI::TopRight).At(-30, -30).Size(680, 140);
    bench.build(scene, canvas);
    AddBackButton(canvas);
  });
}

UI::Image& AddHeading(UI::Canvas& canvas, const std::string& text) {
  UI::Image& paper = AddPaper(canvas, "Heading").Dock(UI::TopLeft);
  UI::AddText(paper, "Title", text).Stretch(20, 4, 20, 4).FitFont(44).Color(Ink).Untouchable();
  return paper;
}

UI::Image& AddNote(UI::Canvas& canvas, const std::string& name, const std::string& text) {
  UI::Image& note = AddPaper(canvas, name);
  UI::AddText(note, "Text", text).Stretch(20, 8, 20, 8).FitFont(30).Color(Ink).Untouchable();
  return note;
}

void KeepWidth(UI::Canvas& canvas, float width) {
  constexpr UI::CanvasScaler Wide;
  const float height = Wide.reference.y;
  UI::FollowScreen({canvas, [=, &canvas] {
                      const bool isNarrow = Screen::Current().Aspect() < width / height;
                      canvas.Reference({isNarrow ? width : Wide.reference.x, height},
                                       isNarrow ? 0 : Wide.match);
                    }});
}

UI::Button& AddTextButton(UI::Parent parent, const std::string& name, const std::string& text) {
  UI::Button& button = UI::AddButton(parent, name, "UI/PillSky").Size(560, 130);
  UI::AddText(button, "Text", text).Stretch(45, 25, 45, 10).FitFont(44).Color(White);
  return button;
}

UI::Label& TextOf(const UI::Button& button) { return button.Object().FindChild("Text")->Get<UI::Label>(); }

std::function<void()> ToSay(UI::Label& label, std::string text) {
  return [label = Ref(label), text = std::move(text)] {
    if (label) label->Say(text);
  };
}

UI::Toggle& AddSwitch(UI::Parent parent, const std::string& name, const std::string& text) {
  UI::Toggle& toggle = UI::AddToggle(parent, name, "UI/SwitchTrackOff", "UI/SwitchTrackOn");
  UI::AddText(toggle, "Text", text)
      .Dock(UI::Left)
      .At(toggle.Box().Size().x + 30, 0)
      .Size(640, 80)
      .Align(TextAlign::Left)
      .FitFont(40)
      .Color(Ink);
  return toggle;
}

UI::Button& AddWayTo(UI::Parent parent, const std::string& scene, const std::string& text) {
  UI::Button& button = AddTextButton(parent, scene, text);
  return button.OnClick(button, [scene] { Scenes::Current().Load(scene).Forget(); });
}

void AddServerNote(UI::Canvas& canvas) {
  if (!App::OtherApps::ShelfConfig::Current().shelfUrl.empty()) return;
  AddNote(canvas, "ServerNote",
          "This needs a server: ./serve\nThen start with ./workshop http://127.0.0.1:8080")
      .Dock(UI::Bottom)
      .At(0, 60)
      .Size(1100, 110);
}

}  // namespace Workshop
