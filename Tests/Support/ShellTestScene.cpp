#include "Support/ShellTestScene.h"

#include "App/Menus/MenuBackgrounds.h"
#include "App/ParentSettings/ParentSwitches.h"
#include "App/Popups/ExitPopupController.h"
#include "App/Popups/PopupsShowingService.h"
#include "App/Shell/Ink.h"
#include "App/Sounds/AudioVolumeSetter.h"
#include "App/Sounds/MusicService.h"
#include "Scene/Scenes.h"

namespace Play {
namespace {

using namespace Engine;
using namespace App;
using Popups::PopupType;

using Shell::Ink;

class ShellTest : public Component {
 public:
  Required<UI::Label> answer{*this, "answer"};

  void OnCreated() override {
    backButton_->Subscribe(*this, &ShellTest::Leave);
    music_->ApplyGameplayMusic();
  }
  void OnDestroyed() override { backButton_->Unsubscribe(*this, &ShellTest::Leave); }

  void Leave() { AskToLeave().Forget(); }
  void NoConnection() { Report(PopupType::NoConnection).Forget(); }
  void NoMemory() { Report(PopupType::NoMemory).Forget(); }
  void Other() { Report(PopupType::Other).Forget(); }

 private:
  Task<> AskToLeave() {
    const bool leaves = co_await exitPopup_->ShowDialogueWindowAsync(Lifetime());
    answer->Say(leaves ? "left" : "stayed");
  }
  Task<> Report(PopupType type) {
    const bool dismissed = co_await errors_->ShowAsync(type, Lifetime());
    answer->Say(dismissed ? "dismissed" : "confirmed");
  }

  Needs<Popups::ExitPopupController> exitPopup_{*this};
  Needs<Popups::PopupsShowingService> errors_{*this};
  Needs<BackButton::BackButtonService> backButton_{*this};
  Needs<Sounds::MusicService> music_{*this};
};

void AddButton(UI::Stack& column, ShellTest& self, const std::string& name, void (ShellTest::*press)()) {
  UI::Button& button = UI::AddButton(column, name, "UI/PillSky").Size(560, 140).OnClick(self, press);
  UI::AddText(button, "Text", name).Stretch(20).Color(White);
}

void AddSwitch(UI::Stack& column, const std::string& name, float volume, void (*press)(bool)) {
  UI::Toggle& toggle = UI::AddToggle(column, name, "UI/SwitchTrackOff", "UI/SwitchTrackOn");
  toggle.SetSilently(volume != 0);
  toggle.changed.Add(toggle, press);
  UI::AddText(toggle, "Text", name).Anchor(UI::Bottom).At(0, -30).Size(300, 60).Color(Ink);
}

void BuildShellTest(SceneObject& scene) {
  Menus::AddMenuBackground(scene);
  UI::Canvas& canvas = UI::AddCanvas(scene, "Screen");
  UI::Canvas& popups = UI::AddCanvas(scene, "Popups", 10);
  auto& provider = canvas.Object().AddComponent<Popups::PopupCanvasProvider>();
  provider.canvas = popups;
  auto& self = canvas.Object().AddComponent<ShellTest>();
  self.answer = UI::AddText(canvas, "Answer").Dock(UI::Top).At(0, -40).Size(600, 80).Color(Ink);

  UI::Stack& buttons = UI::AddColumn(canvas, "Buttons").Spacing(30).At(-320, -40).Size(560, 700);
  AddButton(buttons, self, "Leave", &ShellTest::Leave);
  AddButton(buttons, self, "No connection", &ShellTest::NoConnection);
  AddButton(buttons, self, "No memory", &ShellTest::NoMemory);
  AddButton(buttons, self, "Other error", &ShellTest::Other);

  using ParentSettings::ParentSwitches;
  using Sounds::AudioVolumeSetter;
  UI::Stack& switches = UI::AddColumn(canvas, "Switches").Spacing(120).At(320, -40).Size(300, 700);
  AddSwitch(switches, "Music", AudioVolumeSetter::MusicVolume(), &ParentSwitches::OnMusicSwitchPressed);
  AddSwitch(switches, "Sounds", AudioVolumeSetter::SFXVolume(), &ParentSwitches::OnSFXSwitchPressed);

  scene.AddScope([&provider](Scope::Builder& services) {
    services.RegisterInstance(provider).As<Popups::IPopupCanvasProvider>();
    services.Register<Popups::ExitPopupController>();
  });
}

}  // namespace

void DefineShellTest() { Scenes::Current().Define("ShellTest", BuildShellTest); }

}  // namespace Play
