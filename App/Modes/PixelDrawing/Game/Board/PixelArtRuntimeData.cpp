#include "App/Modes/PixelDrawing/Game/Board/PixelArtRuntimeData.h"

#include <algorithm>
#include <cmath>

#include "App/Tools/Palettes/StandardPalettes.h"
#include "Core/Failure.h"

namespace App::PixelDrawing {
namespace {

constexpr int LeastSide = 6, MostSide = 128;
constexpr std::size_t LeastColors = 2;

Color ColorAt(const Image& picture, int x, int y) {
  const std::uint8_t* pixel = picture.Row(y) + x * picture.channels;
  return Color::Hex(std::uint32_t(pixel[0] << 16 | pixel[1] << 8 | pixel[2]));
}

std::size_t PlaceInPalette(Color color) {
  const auto& palette = Tools::StandardPalettes::Current().colors;
  return std::size_t(std::ranges::find(palette, color, &Tools::Swatch::fill) - palette.begin());
}

}  // namespace

std::vector<Color> FindPaletteColors(const Image& picture) {
  std::vector<Color> colors;
  for (int y = 0; y < picture.height; ++y)
    for (int x = 0; x < picture.width; ++x) {
      const Color color = ColorAt(picture, x, y);
      const bool isNew = std::ranges::find(colors, color) == colors.end();
      if (isNew && !SameColor(color, White)) colors.push_back(color);
    }
  std::ranges::sort(colors, {}, PlaceInPalette);
  return colors;
}

void PixelArtRuntimeData::Load(const Image& picture, PixelImageSaveData saved) {
  side = picture.width;
  colors = FindPaletteColors(picture);
  if (picture.height != side || side < LeastSide || side > MostSide || colors.size() < LeastColors)
    throw Failure("the picture " + saved.imageId + " is no board to paint");
  tiles.assign(std::size_t(side * side), {});
  tilesOfNumber.assign(colors.size(), {});
  for (int index = 0; index < side * side; ++index) {
    Tile& tile = tiles[std::size_t(index)];
    tile.index = index, tile.x = index / side, tile.y = index % side;
    const auto color = std::ranges::find(colors, ColorAt(picture, tile.x, tile.y));
    if (color == colors.end()) continue;
    tile.colorIndex = int(color - colors.begin());
    tilesOfNumber[std::size_t(tile.colorIndex)].push_back(&tile);
  }
  this->saved = std::move(saved);
}

void PixelArtRuntimeData::Restore() {
  if (saved.pixels.size() != tiles.size()) saved.pixels.assign(tiles.size(), {});
  numTiles.clear();
  for (Tile& tile : tiles) {
    PixelData& pixel = saved.pixels[std::size_t(tile.index)];
    pixel.index = tile.index;
    pixel.isPainting = pixel.isPainting || saved.isFullyPainted;
    tile.ResetVariables(pixel.isPainting || tile.IsWhite());
    if (!tile.isPainted) ++numTiles[tile.colorIndex];
  }
  if (numTiles.empty()) saved.isFullyPainted = true;
}

bool PixelArtRuntimeData::Paint(Tile& tile) {
  tile.isPainted = true;
  saved.pixels[std::size_t(tile.index)].isPainting = true;
  const auto left = numTiles.find(tile.colorIndex);
  if (--left->second > 0) return false;
  numTiles.erase(left);
  if (numTiles.empty()) saved.isFullyPainted = saved.isRecentlyPainted = true;
  return true;
}

void PixelArtRuntimeData::DeleteProgress() {
  saved.isFullyPainted = false;
  for (PixelData& pixel : saved.pixels) pixel.isPainting = false;
}

const std::vector<Tile*>& PixelArtRuntimeData::TilesOf(int number) const {
  static const std::vector<Tile*> none;
  return number < 0 ? none : tilesOfNumber[std::size_t(number)];
}

Tile* PixelArtRuntimeData::TileAt(int x, int y) {
  const bool isInside = x >= 0 && y >= 0 && x < side && y < side;
  return isInside ? &tiles[std::size_t(x * side + y)] : nullptr;
}

Tile* PixelArtRuntimeData::TileAt(Vec2 place) {
  const Vec2 tile = (place + Vec2{Size(), Size()} / 2) / TileSize;
  return TileAt(int(std::floor(tile.x)), int(std::floor(tile.y)));
}

Vec2 PixelArtRuntimeData::CenterOf(const Tile& tile) const {
  return Vec2{float(tile.x) + 0.5f, float(tile.y) + 0.5f} * TileSize - Vec2{Size(), Size()} / 2;
}

}  // namespace App::PixelDrawing
