#include "Workshop/WayBack.h"

#include "App/BackButton/BackButtonService.h"
#include "Graphics/Screen.h"
#include "Scene/Scenes.h"
#include "Workshop/Bench.h"

namespace Workshop {
namespace {

constexpr int BelowTheConsole = 31000;
constexpr Color Blue = Color::Hex(0x2F7FD1);

bool IsAtStart() { return Scenes::Current().ActiveName() == "Workshop"; }

void GoToStart() {
  if (!IsAtStart()) Scenes::Current().Load("Workshop").Forget();
}

class OwnBackButton : public Component {};

class WayBack : public Component {
 public:
  Required<UI::Button> button{*this, "button"};
  bool isHidden = false;

  void OnCreated() override {
    _backButton->Subscribe(*this, &WayBack::Leave);
    Scenes::Current().loaded.Add(*this, &WayBack::Arrive);
  }
  void OnUpdate() override {
    button->Object().SetActive(_isNeeded && !isHidden);
    // It stands beside the console's button, above all headings. On an upright phone it is below the bar that
    // has a page's own way back.
    button->At(Screen::Current().Aspect() < 1 ? Vec2{0, -97} : Vec2{-300, 0});
  }

 private:
  void Leave() { GoToStart(); }
  void Arrive(const std::string&) {
    _isNeeded = !IsAtStart() && !Scenes::Current().FindComponent<OwnBackButton>();
  }

  Needs<App::BackButton::BackButtonService> _backButton{*this};
  bool _isNeeded = false;
};

void BuildWayBack(SceneObject& object) {
  UI::Canvas& canvas = UI::AddCanvas(object, "Canvas", BelowTheConsole);
  UI::Image& flap = UI::AddImage(canvas, "ToWorkshop").Color(Blue).Round(16).Dock(UI::Top).Size(220, 42);
  UI::AddText(flap, "Text", "Workshop").Stretch(10, 2, 10, 2).FitFont(30).Color(White);
  object.AddComponent<WayBack>().button = UI::MakeButton(flap).OnClick(canvas, &GoToStart).Hide();
}

}  // namespace

void AddBackButton(UI::Canvas& canvas) {
  UI::Button& button = UI::AddButton(canvas, "Back", "UI/ButtonBack").Dock(UI::TopLeft).At(30, -30);
  button.OnClick(canvas, &GoToStart).Object().AddComponent<OwnBackButton>();
}

void AddWayBack() { Persistent("Way Back", BuildWayBack); }

void HideWayBack(bool isHidden) {
  if (auto* way = Scenes::Current().FindComponent<WayBack>()) way->isHidden = isHidden;
}

}  // namespace Workshop
