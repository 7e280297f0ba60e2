#pragma once
#include <string>

#include "Core/Maths.h"

namespace Engine {

enum class TextAlign { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };

struct TextStyle {
  std::string font = "Quicksand-Bold";
  float size = 36;
  Color color = White;
  TextAlign align = TextAlign::Center;
  bool wrap = true;
  float lineSpacing = 1;  // times the typeface's own

  // The largest size from minSize to maxSize with which the text keeps inside its box.
  bool fitsBox = false;
  float minSize = 12, maxSize = 72;

  bool hasTags = true;
  // For texts kept in the order they are seen in: no reordering from right to left.
  bool asStored = false;

  // Drawn under the letters. Widths and distances are in em, so that they grow with the text.
  float outlineWidth = 0;
  Color outlineColor = Black;
  Color shadowColor = Clear;
  Vec2 shadowOffset{0, -0.06f};
  float shadowSoftness = 0.05f;

  bool operator==(const TextStyle&) const = default;
};

}  // namespace Engine
