#include "App/Modes/StarsDrawing/Game/StarsArt.h"

#include "UI/Image.h"

namespace App::StarsDrawing {
namespace {

constexpr float Cell = 128, Columns = 4, Rows = 2;
constexpr float LineInset = 32;  // lines are cut from the middle of theirs: they go on at both ends

}  // namespace

Shared<Sprite> SpriteOf(SheetPart part) {
  const Shared<Sprite> sheet = UI::SpriteNamed("Stars/Sheet");
  const auto index = float(part);
  const float row = std::floor(index / Columns), column = index - row * Columns;
  Rect area{column * Cell, (Rows - 1 - row) * Cell, Cell, Cell};
  if (part >= SheetPart::LineBody) area = {area.x + LineInset, area.y, Cell - 2 * LineInset, Cell};
  return MakeShared<Sprite>(sheet->GetTexture(), area, SpriteOptions{.pixelsPerUnit = Cell});
}

}  // namespace App::StarsDrawing
