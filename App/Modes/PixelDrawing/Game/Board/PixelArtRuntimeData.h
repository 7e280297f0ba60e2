#pragma once
#include <map>
#include <vector>

#include "App/Modes/PixelDrawing/Content/PixelDrawingSaveService.h"
#include "App/Modes/PixelDrawing/Game/Board/Tile.h"
#include "Storage/Image.h"

namespace App::PixelDrawing {

// The open picture as a board of tiles, and how much of it is painted. A colour's place among the colours is
// its number.
class PixelArtRuntimeData {
 public:
  static constexpr float TileSize = 0.1f;  // units

  int Side = 0;  // tiles
  std::vector<Color> Colors;
  std::vector<Tile> Tiles;  // by index: column by column, each from below
  std::vector<std::vector<Tile*>> TilesOfNumber;
  std::map<int, int> NumTiles;  // those to be painted; used-up numbers have no entry
  PixelImageSaveData Saved;

  // A failure when the picture can't be played.
  void Load(const Image& picture, PixelImageSaveData saved);
  // Everything that the save says is painted is so again.
  void Restore();
  // Marks a tile painted. True when it was the last one of its number.
  bool Paint(Tile& tile);
  void DeleteProgress();

  bool IsFinished() const { return Saved.IsFullyPainted; }
  int GetSelectedNumber() const { return NumTiles.empty() ? -1 : NumTiles.begin()->first; }
  const std::vector<Tile*>& TilesOf(int number) const;  // none of -1
  Tile* TileAt(int x, int y);
  // Of the board's own units, its middle at 0.
  Tile* TileAt(Vec2 place);
  Vec2 CenterOf(const Tile& tile) const;
  float Size() const { return float(Side) * TileSize; }
};

// All but white, each once, in the order of the tools' palette.
std::vector<Color> FindPaletteColors(const Image& picture);

}  // namespace App::PixelDrawing
