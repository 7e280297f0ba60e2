#include "App/Modes/Characters/Page/PaintedAtlas.h"

#include <algorithm>

#include "Graphics/ShaderMaterial.h"
#include "Painting/PaintableTexture.h"

namespace App::Characters {
namespace {

constexpr float PixelsPerUnit = 100;

// A line over the paint below it, with straight alpha: what is half clear keeps its colour, and what is clear
// has the hue of the edge beside it. The paint is taken pixel by pixel, so that it sits exactly where it was
// put.
constexpr const char* Source = R"(
uniform sampler2D _FillTex;
uniform vec4 _FillArea;
void main() {
  vec4 line = texture(_MainTex, uv);
  vec2 spot = uv * _FillArea.zw + _FillArea.xy;
  bool isInside = all(greaterThanEqual(spot, vec2(0.0))) && all(lessThanEqual(spot, vec2(1.0)));
  vec4 fill = isInside ? texture(_FillTex, spot) : vec4(line.rgb, 0.0);
  float below = fill.a * (1.0 - line.a);
  float alpha = line.a + below;
  vec3 hue = max(line.rgb, fill.rgb);
  fragment = vec4(alpha > 0.0 ? (line.rgb * line.a + fill.rgb * below) / alpha : hue, alpha);
}
)";

// What a view shows of a piece: paint, or a part of the page.
struct Shown {
  Shared<Texture> texture;
  Rect part;
};

Shown ShownOf(const Piece& piece) {
  if (auto* paint = piece.view->Object().GetComponent<PaintableTexture>()) {
    paint->ExecuteCommands();
    return {paint->CurrentTexture(), {0, 0, float(paint->Width()), float(paint->Height())}};
  }
  const Shared<Sprite>& sprite = piece.view->GetSprite();
  return {sprite->GetTexture(), sprite->Part()};
}

Shared<Texture> PictureOf(const Piece& piece) {
  const Shown shown = ShownOf(piece);
  return shown.part.Size() == shown.texture->Size() ? shown.texture : Cut(*shown.texture, shown.part);
}

void Write(Texture& page, const Piece& region, const Shown& shown) {
  const int width = int(std::min(region.region.width, shown.part.width));
  const int height = int(std::min(region.region.height, shown.part.height));
  page.CopyFrom(*shown.texture, int(shown.part.x), int(shown.part.y), width, height, int(region.region.x),
                int(region.region.y));
}

// Small differences don't count: edges may be drawn a little softer.
bool HaveSameShape(const Image& one, const Image& other) {
  constexpr int Noticeable = 128;
  for (std::size_t alpha = 3; alpha < one.bytes.size(); alpha += 4)
    if (std::abs(one.bytes[alpha] - other.bytes[alpha]) >= Noticeable) return false;
  return true;
}

bool IsPainted(const Piece& piece) { return piece.view && piece.view->GetSprite(); }

// The piece's lower left corner, in pixels of the other's picture.
Vec2 CornerIn(const Piece& other, const Piece& piece) {
  return (piece.positionInSkeleton - other.positionInSkeleton) * PixelsPerUnit - piece.region.Size() / 2 +
         other.region.Size() / 2;
}

// Offset and scale that turn a place on the line into one on the fill, both counted from 0 to 1.
Vec4 AreaOf(const Piece& fill, const Piece& mask) {
  const Vec2 fillSize = fill.region.Size(), maskSize = mask.region.Size(), corner = CornerIn(fill, mask);
  return {corner.x / fillSize.x, corner.y / fillSize.y, maskSize.x / fillSize.x, maskSize.y / fillSize.y};
}

void Compose(Texture& page, const Piece& piece, Material& material) {
  if (!piece.fill || !IsPainted(*piece.fill)) return Write(page, *piece.mask, ShownOf(piece));
  const Shared<Texture> line = PictureOf(piece);
  const Shared<Texture> fill = PictureOf(*piece.fill);
  material.SetTexture("_FillTex", fill);
  material.SetVector("_FillArea", AreaOf(*piece.fill, *piece.mask));
  RenderTarget target(line->Width(), line->Height());
  DrawImage(*line, &material, target);
  Write(page, *piece.mask, {target.GetTexture(), {0, 0, target.Size().x, target.Size().y}});
}

}  // namespace

Shared<Texture> Cut(const Texture& page, const Rect& part) {
  const int x = int(part.x), y = int(part.y);
  return MakeShared<Texture>(page, PixelArea{x, y, x + int(part.width), y + int(part.height)});
}

Image Read(const Texture& page, const Rect& part) {
  return page.Read(int(part.x), int(part.y), int(part.width), int(part.height));
}

Shared<Texture> AsWholeLine(const Piece& piece, Shared<Texture> painted) {
  const Vec2 corner = CornerIn(*piece.mask, piece);
  const int left = int(std::lround(corner.x)), bottom = int(std::lround(corner.y));
  const PixelArea way{left, bottom, left + painted->Width(), bottom + painted->Height()};
  const PixelArea line{0, 0, int(piece.mask->region.width), int(piece.mask->region.height)};
  if (way == line) return painted;
  const auto whole = MakeShared<Texture>(line.right, line.top);
  const PixelArea common = way.CutTo(line);
  if (!common.IsEmpty())
    whole->CopyFrom(*painted, common.left - left, common.bottom - bottom, common.Width(), common.Height(),
                    common.left, common.bottom);
  return whole;
}

LivingAtlas::LivingAtlas(Shared<Texture> page, Pieces steps)
    : _page(std::move(page)), _steps(std::move(steps)), _material(MakeMaterial("PaintedPart", Source)) {
  _material->blend = Blend::None;
  ForEachPiece(_steps, [this](const Piece& piece) {
    if (IsPainted(piece)) _left.push_back(&piece);
  });
}

bool LivingAtlas::ComposeNext() {
  if (_left.empty()) return false;
  Compose(*_page, *_left.back(), *_material);
  _left.pop_back();
  return true;
}

Shared<Texture> AtlasToKeep(const Texture& loadedPage, const Pieces& steps, int length) {
  const auto atlas = MakeShared<Texture>(loadedPage, loadedPage.Area());
  for (int step = 0; step < length; ++step)
    ForEachPiece(steps[std::size_t(step)], [&](const Piece& piece) {
      if (IsPainted(piece)) Write(*atlas, *piece.mask, ShownOf(piece));
      if (piece.fill && IsPainted(*piece.fill)) Write(*atlas, *piece.fill, ShownOf(*piece.fill));
    });
  return atlas;
}

bool IsOfDrawing(const Texture& keptAtlas, const Texture& loadedPage, const Pieces& steps) {
  bool isSame = keptAtlas.Size() == loadedPage.Size();
  ForEachPiece(steps, [&](const Piece& way) {
    isSame = isSame && HaveSameShape(Read(keptAtlas, way.region), Read(loadedPage, way.region));
  });
  return isSame;
}

}  // namespace App::Characters
