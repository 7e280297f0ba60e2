#pragma once
#include <functional>
#include <string>

#include "App/Shell/Ink.h"
#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

using App::Shell::Ink;

// One thing to see and try: a scene with the way back to the start screen. Without a function to build it, it
// is a scene that is there anyway.
struct Bench {
  std::string name;   // of its scene and its button
  std::string title;  // on its button
  std::function<void(SceneObject& scene, UI::Canvas& canvas)> build = nullptr;
  bool showsWorld = false;  // a camera in place of the menus' background
  std::string about;        // what it shows, where that doesn't speak for itself

  void Define() const;
};

// One for the run, above all scenes.
SceneObject& Persistent(const std::string& name, const SceneObject::Builder& build);

UI::Image& AddHeading(UI::Canvas& canvas, const std::string& text);  // in the upper left corner

// Readable on any background; whoever adds it gives it a place and a size.
UI::Image& AddNote(UI::Canvas& canvas, const std::string& name, const std::string& text);
// Where the screen is too narrow for that width, all of it gets smaller.
void KeepWidth(UI::Canvas& canvas, float width);

// Its text is a child, "Text".
UI::Button& AddTextButton(UI::Parent parent, const std::string& name, const std::string& text);
UI::Label& TextOf(const UI::Button& button);
// An answer for whoever asks: by then the label may be gone.
std::function<void()> ToSay(UI::Label& label, std::string text);
UI::Toggle& AddSwitch(UI::Parent parent, const std::string& name, const std::string& text);

// It goes straight to that scene.
UI::Button& AddWayTo(UI::Parent parent, const std::string& scene, const std::string& text);
// Says how to get one, if the workshop was started without.
void AddServerNote(UI::Canvas& canvas);

}  // namespace Workshop
