#pragma once
#include "App/Modes/Characters/Page/Piece.h"

namespace App::Characters {

Shared<Texture> Cut(const Texture& page, const Rect& part);
Image Read(const Texture& page, const Rect& part);
// What was painted along a piece's way, as a picture of its whole line. In characters from the server these
// two can differ in size and place.
Shared<Texture> AsWholeLine(const Piece& piece, Shared<Texture> painted);

// LivingAtlas and AtlasToKeep write the child's painting into an atlas page, each in its own way. Neither
// changes what is on the screen.

// The page for the character that moves: where a piece's line was, it has line and paint in one picture. The
// pieces are made one by one, so that no frame has to wait for all of them.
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

// The page to save for later: so many steps, with their lines and their paint apart.
Shared<Texture> AtlasToKeep(const Texture& loadedPage, const Pieces& steps, int length);
// Whether the kept atlas is of this version of the drawing. The ways to trace tell, as nobody paints them.
bool IsOfDrawing(const Texture& keptAtlas, const Texture& loadedPage, const Pieces& steps);

}  // namespace App::Characters
