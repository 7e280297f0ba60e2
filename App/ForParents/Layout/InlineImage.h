#pragma once
#include "App/ForParents/Layout/Adjuster.h"

namespace App::ForParents {

// Gives its picture the height that belongs to its width, within a layout that sets the width.
class InlineImage : public Adjuster {
 public:
  void UpdateLayout() override {
    const Engine::Vec2 natural = Object().Get<Engine::UI::Image>().NaturalSize();
    const float width = Engine::UI::RectOf(Object()).Size().x;
    const float height = natural.x > 0 ? natural.y * width / natural.x : 0;
    Object().Get<Engine::UI::LayoutElement>().size = {0, height};
  }
};

}  // namespace App::ForParents
