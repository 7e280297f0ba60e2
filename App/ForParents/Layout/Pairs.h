#pragma once
#include "UI/UI.h"

namespace App::ForParents {

using namespace Engine;

// Cells that fill the width, two in a row where there is room for them. Rows begin where lines of text do.
class Pairs : public UI::LayoutGroupElement<Pairs> {
 public:
  float cellHeight = 100;

  Vec2 ContentSize(float width) const override;

 private:
  std::vector<Slot> Slots(Vec2 size) const override;
};

Pairs& AddPairs(UI::Parent page, std::string name, float cellHeight);

}  // namespace App::ForParents
