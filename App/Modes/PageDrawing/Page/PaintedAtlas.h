#pragma once
#include "App/Modes/PageDrawing/Page/Piece.h"

namespace App::PageDrawing {

Shared<Texture> Cut(const Texture& page, const Rect& part);

// The child's painting as the character's atlas page, in two ways. Both leave the picture on the screen as it
// is, and can be made part by part, so that no frame has to wait for all of it.

// For the character that moves: each piece with its paint and its line in one, in place of its line.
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
class AtlasToKeep {
 public:
  AtlasToKeep(Shared<Texture> loadedPage, const Pieces& steps, int length);

  bool ReadNext();                                 // false when nothing is left
  const Image& Pixels() const { return _pixels; }  // once all is read

 private:
  struct Part {
    Shared<Texture> from;  // none once it is read
    int fromX, fromY, width, height, x, y;
  };
  void Add(const Shared<Texture>& from, const Rect& part, const Rect& to);

  Image _pixels;             // its rows come as they are read
  std::vector<Part> _parts;  // the later ones cover the earlier ones
  std::size_t _read = 0;
};

}  // namespace App::PageDrawing
