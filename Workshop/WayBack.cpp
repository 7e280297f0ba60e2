#include "Workshop/WayBack.h"

#include "App/BackButton/BackButtonService.h"
#include "Graphics/Screen.h"
#include "Scene/Scenes.h"
#include "Workshop/Bench.h"

namespace Workshop {
namespace {

constexpr int BelowTheConsole = 31000;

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
    // Beside the console's; on an upright phone that is where pages have their own way back.
    button->At(Screen::Current().Aspect() < 1 ? Vec2{0, -105} : Vec2{-300, -10});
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
  UI::Button& button = AddTextButton(canvas, "ToWorkshop", "Workshop").Dock(UI::Top).Size(280, 90);
  object.AddComponent<WayBack>().button = button.OnClick(canvas, &GoToStart).Hide();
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
