#include "Workshop/Console/DeveloperConsole.h"

#include "Scene/Scenes.h"
#include "Workshop/Console/Languages.h"
#include "Workshop/Console/Screenshoter.h"
#include "Workshop/Testers/CharacterTools.h"

namespace Workshop {

void DeveloperConsole::AddAction(const std::string& name, Action action) {
  AddTextButton(*_actions, name, name).Clicked.Add(Delegate<>(*this, [this, action = std::move(action)] {
    Do(action).Forget();
  }));
}

Task<> DeveloperConsole::Do(Action action) {
  Object().SetActive(false);
  try {
    co_await action();
  } catch (const Failure& failure) {
    Log::Error(failure.what());
  }
  Object().SetActive(true);
}

void DeveloperConsole::Hear(const LogEntry& entry) {
  lines_.push_back((entry.level >= LogLevel::Error ? "! " : "") + entry.text.substr(0, LineLength));
  if (lines_.size() > Lines) lines_.pop_front();
  if (IsActive()) Show();
}

void DeveloperConsole::Show() {
  std::string text;
  for (const std::string& line : lines_) text += line + "\n";
  _log->Say(text);
}

namespace {

constexpr int AboveAll = 32000;

DeveloperConsole& AddWindow(UI::Canvas& canvas) {
  UI::CanvasGroup& group = UI::AddGroup(canvas, "Console").Stretch();
  auto& console = group.Object().AddComponent<DeveloperConsole>();
  UI::Image& window = UI::AddImage(group, "Window").Color(Black.WithAlpha(0.8f)).Stretch(40, 40, 40, 110);
  console._window = window.Object();
  console._log =
      UI::AddText(window, "Log").Stretch(30, 330, 30, 20).Align(TextAlign::BottomLeft).FontSize(26);
  TextStyle plain = console._log->Style();
  plain.hasTags = false;
  console._log->SetStyle(plain);
  console._actions = UI::AddGrid(window, "Actions").Cell({300, 120}).Spacing({20, 20}).Columns(5);
  console._actions->Dock(UI::Bottom).At(0, 30).Size(1580, 270);
  AddTextButton(group, "Fold", "Console")
      .Dock(UI::Top)
      .At(0, -10)
      .Size(300, 90)
      .OnClick(console, &DeveloperConsole::Fold);
  return console;
}

void AddActions(SceneObject& tools, DeveloperConsole& console) {
  const auto addScreenshots = [&](Screenshoter& screenshoter) {
    console.AddAction(screenshoter.ConsoleActionName(),
                      [&screenshoter] { return screenshoter.CreateScreenshots(); });
  };
  addScreenshots(tools.AddComponent<SingleScreenshoter>());
  addScreenshots(tools.AddComponent<LocalizationScreenshoter>());
  addScreenshots(tools.AddComponent<SceneReloadScreenshoter>());
  auto& languages = tools.AddComponent<LocalizationChecker>();
  console.AddAction("Next language", [&languages] { return languages.Step(1), Finished(); });
  AddCharacterTools(console);
  console.AddAction("Workshop", [] { return Scenes::Current().Load("Workshop"); });
}

void BuildConsole(SceneObject& tools) {
  UI::Canvas& canvas = UI::AddCanvas(tools, "Console Canvas", AboveAll);
  UI::TouchArea& taps = UI::AddTouchArea(canvas, "ConsoleTaps").Dock(UI::Top).Size(220, 70);
  DeveloperConsole& console = AddWindow(canvas);
  AddActions(tools, console);
  console.Object().SetActive(false);
  taps.Object().AddComponent<EnableDebugConsole>()._debugConsoleGO = console.Object();
}

}  // namespace

void AddConsole() { Persistent("Console Tools", BuildConsole); }

}  // namespace Workshop
