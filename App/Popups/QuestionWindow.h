#pragma once
#include <string>

#include "UI/UI.h"

namespace App::Popups {

using namespace Engine;

// The look of a question to the child: a window with Vexi behind it, over a darkened screen.
struct QuestionWindow {
  UI::Image& blackout;
  UI::Button& background;  // a tap beside the window
  UI::CanvasGroup& window;
  UI::Label& title;
  UI::Button &accept, &decline, &close;
};

UI::Button& AddCloseButton(UI::Parent panel);  // at its corner

// Fills the popup's object, which becomes as large as its parent.
QuestionWindow BuildQuestionWindow(SceneObject& popup, const std::string& titleTerm);

}  // namespace App::Popups
