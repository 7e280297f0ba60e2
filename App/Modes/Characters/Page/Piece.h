#pragma once
#include <memory>
#include <string>
#include <vector>

#include "Graphics/SpriteRenderer.h"
#include "Skeleton/Skeleton.h"

namespace App::Characters {

using namespace Engine;

// A part of a character as its atlas has it. Names tell what it is, in which step it is drawn and where in
// that step: "step_03_01" is the way to trace, as far as it is seen, "mask_03_01" the whole line,
// "back_03_01" what is coloured within it; a "static_03_00" appears with the step.
struct Piece {
  enum class Kind { Wrong, Decor, Fill, Mask, Step };

  std::string attKey;
  int drawOrder = 0, orderOnLayer = 0;
  int coloredWith = -1;     // the drawOrder of a step that is coloured together with this one
  int orderInSkeleton = 0;  // from the back
  Rect region;              // pixels of the atlas page, from its bottom left
  Vec2 positionInSkeleton;  // its middle, while the character stands still

  std::shared_ptr<Piece> mask, fill;
  std::shared_ptr<Piece> next;  // is drawn together with it
  std::vector<std::shared_ptr<Piece>> decor;
  Ref<SpriteRenderer> view;  // what shows it on the page now

  Kind Type() const;
  bool BelongsTo(const Piece& step) const {
    return drawOrder == step.drawOrder && (Type() == Kind::Decor || orderOnLayer == step.orderOnLayer);
  }
  void ClearEntities();  // removes it from the page, with its fill, its decor and its next pieces
};
using Pieces = std::vector<std::shared_ptr<Piece>>;

// A step's pieces one after the other.
template <class Visit>
void ForEachPiece(const std::shared_ptr<Piece>& step, Visit visit) {
  for (Piece* piece = step.get(); piece; piece = piece->next.get()) visit(*piece);
}
template <class Visit>
void ForEachPiece(const Pieces& steps, Visit visit) {
  for (const auto& step : steps) ForEachPiece(step, visit);
}

// The character's steps in the order of drawing. The skeleton has to stand in its setup pose.
Pieces ReadPieces(const Skeleton& skeleton);

}  // namespace App::Characters
