#include "Workshop/Bench.h"

#include "App/BackButton/BackButtonService.h"
#include "App/Menus/MenuBackgrounds.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"

namespace Workshop {
namespace {

void GoToStart() {
  if (Scenes::Current().ActiveName() != "Workshop") Scenes::Current().Load("Workshop").Forget();
}

class WayBack : public Component {
 public:
  void OnCreated() override { _backButton->Subscribe(*this, &WayBack::Leave); }

 private:
  void Leave() { GoToStart(); }
  Needs<App::BackButton::BackButtonService> _backButton{*this};
};

}  // namespace

void AddWayBack() {
  Persistent("Way Back", [](SceneObject& object) { object.AddComponent<WayBack>(); });
}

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
    UI::AddText(canvas, "Title", bench.title)
        .Dock(UI::TopLeft)
        .At(200, -50)
        .Size(480, 100)
        .Align(TextAlign::Left)
        .FitFont(44)
        .Color(Ink);
    bench.build(scene, canvas);
    UI::AddButton(canvas, "Back", "UI/ButtonBack").Dock(UI::TopLeft).At(30, -30).OnClick(canvas, &GoToStart);
  });
}

UI::Button& AddTextButton(UI::Parent parent, const std::string& name, const std::string& text) {
  UI::Button& button = UI::AddButton(parent, name, "UI/PillSky").Size(560, 130);
  UI::AddText(button, "Text", text).Stretch(45, 25, 45, 10).FitFont(44).Color(White);
  return button;
}

UI::Label& TextOf(const UI::Button& button) { return button.Object().FindChild("Text")->Get<UI::Label>(); }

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

}  // namespace Workshop
