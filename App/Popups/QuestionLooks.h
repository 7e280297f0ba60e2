#pragma once
#include "App/Popups/QuestionWindow.h"

// What several questions show.
namespace App::Popups {

UI::Button& AddCloseButton(UI::Parent panel);  // at its corner
// Yes on the right and no on the left, that far from the middle of the panel's lower edge.
void AddYesAndNo(QuestionWindow& question, UI::Parent panel, Vec2 place);

// A question in words, with Vexi behind the window.
QuestionWindow& BuildMascotQuestion(SceneObject& popup, const std::string& titleTerm);

}  // namespace App::Popups
