#include "Workshop/Numbers/Panels.h"

#include <charconv>

#include "App/SceneTransition/SceneTransitionService.h"

namespace Workshop::Numbers {

void SavedToggle::OnCreated() {
  auto& toggle = Object().Get<UI::Toggle>();
  toggle.SetSilently(Preferences::Current().GetInt(key, startsOn) == 1);
  toggle.changed.Add(*this, &SavedToggle::Change);
  apply(toggle.IsOn());
}

void SavedToggle::Change(bool isOn) {
  apply(isOn);
  Preferences::Current().SetInt(key, isOn);
  Preferences::Current().Save();
}

void RotationDebug::OnCreated() {
  inputField->SetText(std::to_string(int(DebugSettings::RotationAngle())));
  inputField->endEdit.Add(*this, &RotationDebug::EndEdit);
  resetButton->OnClick(*this, &RotationDebug::Reset);
}

void RotationDebug::EndEdit(const std::string& text) {
  if (text.empty()) return Use(0);
  int angle = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), angle);
  if (error != std::errc() || end != text.data() + text.size()) return;
  while (angle >= 1000) angle /= 10;
  Use(angle);
}

void RotationDebug::Reset() {
  DebugSettings::Current().onResetAngle();
  Use(0);
}

void RotationDebug::Use(int angle) {
  inputField->SetText(std::to_string(angle));
  DebugSettings::SetRotationAngle(float(angle));
}

void ChoiceButtons::OnCreated() {
  for (const std::string& choice : choices) {
    UI::Button& button = AddTextButton(Object(), choice, choice).Size(260, 110);
    button.clicked.Add(Delegate<>(*this, [this, choice] { Choose(choice); }));
    buttons_.push_back(button);
  }
  if (!choices.empty()) Choose(Preferences::Current().GetString(key, choices.front()));
}

void ChoiceButtons::Choose(const std::string& choice) {
  chosen_ = choice;
  Preferences::Current().SetString(key, choice);
  for (std::size_t i = 0; i < choices.size(); ++i) buttons_[i]->isInteractable = choices[i] != choice;
}

namespace {

class ModeMenuTestButton : public Component {
 public:
  void Open() { _sceneLoader->LoadScene("ColorByNumberMenu").Forget(); }

 private:
  Needs<App::SceneTransition::SceneTransitionService> _sceneLoader{*this};
};

struct Switch {
  const char *name, *text;
  bool startsOn;
  void (*apply)(DebugSettings&, bool);
};
constexpr Switch Switches[] = {
    {"AdaptiveBrushRadiusToggle", "Brushes fit the field", true,
     [](DebugSettings& settings, bool isOn) { settings.isAdaptiveBrushRadiusEnabled = isOn; }},
    {"AdaptiveMaskScaleToggle", "Masks fit the field", true,
     [](DebugSettings& settings, bool isOn) { settings.isAdaptiveMaskScaleEnabled = isOn; }},
    {"HorizontalCropToggle", "Cropped sideways", true,
     [](DebugSettings& settings, bool isOn) { settings.isHorizontalCropEnabled = isOn; }},
    {"AnimationSpeedToggle", "Twice as fast", false,
     [](DebugSettings& settings, bool isOn) { settings.animationSpeedMultiplier = isOn ? 2 : 1; }},
};

void AddSavedSwitch(UI::Canvas& canvas, const Switch& line, float y) {
  UI::Toggle& toggle = AddSwitch(canvas, line.name, line.text).At(-700, y);
  auto& saved = toggle.Object().AddComponent<SavedToggle>();
  saved.key = std::string(line.name) + "_IsOn";
  saved.startsOn = line.startsOn;
  saved.apply = [apply = line.apply](bool isOn) { apply(DebugSettings::Current(), isOn); };
}

void AddChoice(UI::Canvas& canvas, const std::string& key, std::vector<std::string> choices, float y) {
  UI::Stack& row = UI::AddRow(canvas, key).Spacing(20).At(350, y).Size(820, 110);
  auto& buttons = row.Object().AddComponent<ChoiceButtons>();
  buttons.key = key;
  buttons.choices = std::move(choices);
}

}  // namespace

void BuildPanels(SceneObject&, UI::Canvas& canvas) {
  KeepWidth(canvas, 1836);
  float y = 260;
  for (const Switch& line : Switches) AddSavedSwitch(canvas, line, y), y -= 130;
  auto& rotation = canvas.Object().AddComponent<RotationDebug>();
  rotation.inputField = UI::AddInputField(canvas, "Rotation", "0").At(130, 260).Size(300, 100);
  rotation.resetButton =
      AddTextButton(canvas, "ResetRotation", "Reset the angle").At(530, 260).Size(420, 110);
  AddChoice(canvas, "ConfigAutoType", {"Wave", "Circle", "Brush"}, 60);
  AddChoice(canvas, "ColorByNumber", {"25", "50", "75"}, -90);
  auto& menu = canvas.Object().AddComponent<ModeMenuTestButton>();
  AddTextButton(canvas, "NumbersMenu", "Pictures with numbers")
      .At(350, -260)
      .OnClick(menu, &ModeMenuTestButton::Open);
}

}  // namespace Workshop::Numbers
