#pragma once
#include <functional>
#include <string>

#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

constexpr Color Ink = Color::Hex(0x43305A);

// One thing to see and try: a scene of its own with the way back to the start screen.
struct Bench {
  std::string name;   // its scene is "Workshop" and this
  std::string title;  // on its button
  std::function<void(SceneObject& scene, UI::Canvas& canvas)> build;

  std::string SceneName() const { return "Workshop" + name; }
  void Define() const;
};

// Its text is a child, "Text".
UI::Button& AddTextButton(UI::Parent parent, const std::string& name, const std::string& text);
UI::Label& TextOf(const UI::Button& button);
UI::Toggle& AddSwitch(UI::Parent parent, const std::string& name, const std::string& text);

}  // namespace Workshop
