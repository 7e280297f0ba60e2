#pragma once
#include "UI/UI.h"

namespace App::PaintingScreen {

using namespace Engine;

// Keeps a button's place in a column: the column arranges these, the buttons follow.
class ImaginaryObject : public Component {
 public:
  UI::RectTransform& RectTransform() const { return UI::RectOf(Object()); }
};

struct ImaginaryObjectsFactory {
  ImaginaryObject& Create(SceneObject& parent, const std::string& name = "Empty") const {
    return UI::Add<ImaginaryObject>(parent, name);
  }
};

}  // namespace App::PaintingScreen
