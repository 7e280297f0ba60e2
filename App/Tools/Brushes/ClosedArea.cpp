#include "App/Tools/Brushes/ClosedArea.h"

#include <algorithm>
#include <array>
#include <cstdlib>

#include "App/Painting/Progress/TakePhoto.h"
#include "App/Tools/Brushes/BesideLines.h"
#include "Core/Finally.h"
#include "Painting/PaintMirror.h"
#include "Scene/Scenes.h"

namespace App::Tools {
namespace {

// Grows over all that looks like the pixel where it begins; in glitter, like what is around that pixel.
class Area {
 public:
  explicit Area(const Image& page) : _page(page) {}

  void GrowFrom(int x, int y) {
    if (!IsInside(x, y) || IsTaken(x, y)) return;
    const std::size_t begin = _taken.size();
    Grow(x, y);
    if (!IsFrayed(_taken.size() - begin)) return;
    for (; _taken.size() > begin; _taken.pop_back()) _isTaken[IndexOf(_taken.back())] = false;
    _isInGlitter = true;
    Grow(x, y);
    _isInGlitter = false;
    _edge = 4;
  }

  // A little wider, so that it reaches under the soft edge of the lines.
  Image Mask() const {
    Image mask(_page.width, _page.height);
    for (int y = 0; y < _page.height; ++y)
      for (int x = 0; x < _page.width; ++x) {
        const int from = x;
        while (x < _page.width && IsTaken(x, y)) ++x;
        if (x > from) MarkAround(from, x, y, mask);
      }
    return mask;
  }

  // Takes back what the mask is wider where printed lines are, or each filling would eat more of them.
  void SpareLines(const SpriteRenderer& print, const Rect& page, Image& mask) const {
    const LineCover lines(print);
    const float step = page.width / float(mask.width);
    for (int y = 0; y < mask.height; ++y)
      for (int x = 0; x < mask.width; ++x) {
        std::uint8_t* pixel = mask.Row(y) + 4 * x;
        if (*pixel == 0 || IsTaken(x, y)) continue;
        std::fill_n(pixel, 4, 255 - lines.At(page.Min() + Vec2{float(x) + 0.5f, float(y) + 0.5f} * step));
      }
  }

 private:
  using Pixel = std::pair<int, int>;
  using Look = std::array<int, 3>;

  void MarkAround(int from, int end, int y, Image& mask) const {
    const int left = std::max(from - _edge, 0), right = std::min(end + _edge, _page.width);
    for (int row = std::max(y - _edge, 0); row <= std::min(y + _edge, _page.height - 1); ++row)
      std::fill(mask.Row(row) + 4 * left, mask.Row(row) + 4 * right, 255);
  }

  void Grow(int x, int y) {
    _seed = LookOf(x, y);
    _stops = 0;
    Take(x, y);
    while (!_open.empty()) {
      const auto [px, py] = _open.back();
      _open.pop_back();
      for (const auto& [nx, ny] : {Pixel{px - 1, py}, {px + 1, py}, {px, py - 1}, {px, py + 1}}) {
        if (!IsInside(nx, ny) || IsTaken(nx, ny)) continue;
        IsLikeSeed(LookOf(nx, ny)) ? Take(nx, ny) : void(++_stops);
      }
    }
  }

  // Glitter stops it everywhere: it got one speck, or many that hang together.
  bool IsFrayed(std::size_t size) const {
    constexpr std::size_t Large = 2000;
    return 2 * _stops > size || (size > Large && 5 * _stops > size);
  }

  bool IsInside(int x, int y) const { return x >= 0 && y >= 0 && x < _page.width && y < _page.height; }
  std::size_t IndexOf(const Pixel& pixel) const {
    return std::size_t(pixel.second) * std::size_t(_page.width) + std::size_t(pixel.first);
  }
  bool IsTaken(int x, int y) const { return _isTaken[IndexOf({x, y})]; }
  void Take(int x, int y) {
    _isTaken[IndexOf({x, y})] = true;
    _taken.emplace_back(x, y);
    _open.emplace_back(x, y);
  }

  Look LookOf(int x, int y) const {
    if (_isInGlitter) return LookAround(x, y);
    const std::uint8_t* pixel = _page.Row(y) + x * _page.channels;
    return {pixel[0], pixel[1], pixel[2]};
  }
  Look LookAround(int x, int y) const {
    constexpr int Around = 6;
    Look sum{};
    int count = 0;
    for (int row = std::max(y - Around, 0); row <= std::min(y + Around, _page.height - 1); ++row)
      for (int column = std::max(x - Around, 0); column <= std::min(x + Around, _page.width - 1); ++column) {
        const std::uint8_t* pixel = _page.Row(row) + column * _page.channels;
        for (std::size_t i = 0; i < sum.size(); ++i) sum[i] += pixel[i];
        ++count;
      }
    for (int& part : sum) part /= count;
    return sum;
  }
  bool IsLikeSeed(const Look& look) const {
    const int noticeable = _isInGlitter ? 60 : 40;
    return std::ranges::equal(look, _seed, [=](int a, int b) { return std::abs(a - b) <= noticeable; });
  }

  const Image& _page;
  Look _seed{};
  bool _isInGlitter = false;
  int _edge = 1;
  std::size_t _stops = 0;  // how often it met something else
  Bytes _isTaken = Bytes(std::size_t(_page.width) * std::size_t(_page.height));
  std::vector<Pixel> _taken, _open;
};

}  // namespace

void ClosedArea::Close(Vec2 place) {
  constexpr int Width = 1024;  // of the photograph, without sparkles and hands
  const Vec2 middle = Place().Position().XY();
  const Image page = Painting::TakePhotoOf(Object(), Rect::Around(middle, size), *camera, Width);
  Area area(page);
  std::vector<Affine> copies;
  PaintMirror::FindCopies(copies);
  const auto besideLines = [this](Vec2 spot) { return print ? NearestBesideLines(*print, spot) : spot; };
  const Vec2 meant = besideLines(place);  // before the mirrors, so that all take the same side of the line
  for (const Affine& copy : copies) {
    const Vec2 fromMiddle = besideLines(copy.Point(meant)) - middle;
    area.GrowFrom(int((fromMiddle.x / size.x + 0.5f) * float(page.width)),
                  int((fromMiddle.y / size.y + 0.5f) * float(page.height)));
  }
  Image open = area.Mask();
  if (print) area.SpareLines(*print, Rect::Around(middle, size), open);
  mask->texture = MakeShared<Texture>(open);
  mask->stretch = size;
  mask->SetEnabled(true);
}

ClosedArea& AddClosedArea(SceneObject& page, Vec2 size, Camera& camera) {
  auto& area = page.AddComponent<ClosedArea>();
  area.mask = page.AddChild("ClosedArea").AddComponent<PaintMask>();
  area.mask->SetEnabled(false);
  area.camera = camera;
  area.size = size;
  return area;
}

void BucketPainter::HandleHitPoint(const PaintHit& hit) {
  ClosedArea* area = Scenes::Current().FindComponent<ClosedArea>();
  if (!area) return SpherePainter::HandleHitPoint(hit);
  area->Close(hit.position);
  const Finally open([area] { area->Open(); });
  SpherePainter::HandleHitPoint(hit);
}

}  // namespace App::Tools
