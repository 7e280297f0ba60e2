#pragma once
#include "App/Modes/Characters/Page/Piece.h"

namespace App::Characters {

Shared<Texture> Cut(const Texture& page, const Rect& part);
Image Read(const Texture& page, const Rect& part);
// What was painted along a piece's way, as a picture of its whole line: a server's character may have the two
// cut differently.
Shared<Texture> AsWholeLine(const Piece& piece, Shared<Texture> painted);

// The child's painting as the character's atlas page, in two ways. Both leave the picture on the screen as it
// is.

// For the character that moves: each piece with its paint and its line in one, in place of its line. Made
// part by part, so that no frame has to wait for all of it.
class LivingAtlas {
 public:
  LivingAtlas(Shared<Texture> page, Pieces steps);

  bool ComposeNext();  // false when nothing is left

 private:
  Shared<Texture> _page;
  Pieces _steps;
  std::vector<const Piece*> _left;
  Shared<Material> _material;
};

// To go on with later: lines and paint apart, of so many steps.
Shared<Texture> AtlasToKeep(const Texture& loadedPage, const Pieces& steps, int length);
// Whether it was kept of this drawing: nobody paints the ways to trace, so they are still the same.
bool IsOfDrawing(const Texture& keptAtlas, const Texture& loadedPage, const Pieces& steps);

}  // namespace App::Characters
