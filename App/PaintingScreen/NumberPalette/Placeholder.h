#pragma once
#include "UI/UI.h"

namespace App::PaintingScreen {

using namespace Engine;

// Keeps a button's place in a column: the column arranges these, the buttons follow.
class Placeholder : public Component {
 public:
  UI::RectTransform& RectTransform() const { return UI::RectOf(Object()); }
};

struct PlaceholdersFactory {
  Placeholder& Create(SceneObject& parent, const std::string& name = "Empty") const {
    return UI::Add<Placeholder>(parent, name);
  }
};

}  // namespace App::PaintingScreen
