#pragma once
#include <deque>

#include "Core/Log.h"
#include "Workshop/Bench.h"

namespace Workshop {

// The log's last lines and what testers can have done, above every scene. Folded it is a small button.
class DeveloperConsole : public Component {
 public:
  using Action = std::function<Task<>()>;

  Required<SceneObject> window{*this, "window"};
  Required<UI::Label> log{*this, "log"};
  Required<UI::Grid> actions{*this, "actions"};

  // While it is done nothing of the console is on the screen.
  void AddAction(const std::string& name, Action action);
  void Listen() { Log::Received().Add(*this, &DeveloperConsole::Hear); }  // also before it is first shown
  void Fold() { window->SetActive(!window->IsActiveSelf()); }

  void OnEnabled() override { Show(); }

 private:
  static constexpr std::size_t Lines = 14, LineLength = 150;

  void Hear(const LogEntry& entry);
  void DropOldest();
  void Show();
  Task<> Do(Action action);

  std::deque<std::string> _lines;
};

// The fifth tap shows the console, no other one does.
class EnableDebugConsole : public Component, public IPointerClickHandler {
 public:
  Required<SceneObject> console{*this, "console"};

  void OnPointerClick(PointerEvent&) override { EnableDC(); }
  void EnableDC() {
    if (++_counter == 5) console->SetActive(true);
  }

 private:
  int _counter = 0;
};

// Five taps at the top of the screen show it, from now on in every scene. One is enough for a run.
void AddConsole();

}  // namespace Workshop
