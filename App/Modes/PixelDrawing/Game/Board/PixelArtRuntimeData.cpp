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
  Side = picture.width;
  Colors = FindPaletteColors(picture);
  if (picture.height != Side || Side < LeastSide || Side > MostSide || Colors.size() < LeastColors)
    throw Failure("the picture " + saved.ImageId + " is no board to paint");
  Tiles.assign(std::size_t(Side * Side), {});
  TilesOfNumber.assign(Colors.size(), {});
  for (int index = 0; index < Side * Side; ++index) {
    Tile& tile = Tiles[std::size_t(index)];
    tile.Index = index, tile.X = index / Side, tile.Y = index % Side;
    const auto color = std::ranges::find(Colors, ColorAt(picture, tile.X, tile.Y));
    if (color == Colors.end()) continue;
    tile.ColorIndex = int(color - Colors.begin());
    TilesOfNumber[std::size_t(tile.ColorIndex)].push_back(&tile);
  }
  Saved = std::move(saved);
}

void PixelArtRuntimeData::Restore() {
  if (Saved.Pixels.size() != Tiles.size()) Saved.Pixels.assign(Tiles.size(), {});
  NumTiles.clear();
  for (Tile& tile : Tiles) {
    PixelData& pixel = Saved.Pixels[std::size_t(tile.Index)];
    pixel.Index = tile.Index;
    pixel.IsPainting = pixel.IsPainting || Saved.IsFullyPainted;
    tile.ResetVariables(pixel.IsPainting || tile.IsWhite());
    if (!tile.IsPainted) ++NumTiles[tile.ColorIndex];
  }
  if (NumTiles.empty()) Saved.IsFullyPainted = true;
}

bool PixelArtRuntimeData::Paint(Tile& tile) {
  tile.IsPainted = true;
  Saved.Pixels[std::size_t(tile.Index)].IsPainting = true;
  const auto left = NumTiles.find(tile.ColorIndex);
  if (--left->second > 0) return false;
  NumTiles.erase(left);
  if (NumTiles.empty()) Saved.IsFullyPainted = Saved.IsRecentlyPainted = true;
  return true;
}

void PixelArtRuntimeData::DeleteProgress() {
  Saved.IsFullyPainted = false;
  for (PixelData& pixel : Saved.Pixels) pixel.IsPainting = false;
}

const std::vector<Tile*>& PixelArtRuntimeData::TilesOf(int number) const {
  static const std::vector<Tile*> none;
  return number < 0 ? none : TilesOfNumber[std::size_t(number)];
}

Tile* PixelArtRuntimeData::TileAt(int x, int y) {
  const bool isInside = x >= 0 && y >= 0 && x < Side && y < Side;
  return isInside ? &Tiles[std::size_t(x * Side + y)] : nullptr;
}

Tile* PixelArtRuntimeData::TileAt(Vec2 place) {
  const Vec2 tile = (place + Vec2{Size(), Size()} / 2) / TileSize;
  return TileAt(int(std::floor(tile.x)), int(std::floor(tile.y)));
}

Vec2 PixelArtRuntimeData::CenterOf(const Tile& tile) const {
  return Vec2{float(tile.X) + 0.5f, float(tile.Y) + 0.5f} * TileSize - Vec2{Size(), Size()} / 2;
}

}  // namespace App::PixelDrawing
