#include "App/Tools/Brushes/ClosedArea.h"

#include <algorithm>
#include <cstdlib>

#include "App/Painting/Progress/TakePhoto.h"
#include "Core/Finally.h"
#include "Painting/PaintMirror.h"
#include "Scene/Scenes.h"

namespace App::Tools {
namespace {

// Grows over all that looks like the pixel where it begins.
class Area {
 public:
  explicit Area(const Image& page) : _page(page) {}

  void GrowFrom(int x, int y) {
    if (!IsInside(x, y) || IsTaken(x, y)) return;
    _seed = PixelOf(x, y);
    Take(x, y);
    while (!_open.empty()) {
      const auto [px, py] = _open.back();
      _open.pop_back();
      for (const auto& [nx, ny] : {std::pair{px - 1, py}, {px + 1, py}, {px, py - 1}, {px, py + 1}})
        if (IsInside(nx, ny) && !IsTaken(nx, ny) && IsLikeSeed(PixelOf(nx, ny))) Take(nx, ny);
    }
  }

  // A little wider, so that it reaches under the soft edge of the lines.
  Image Mask() const {
    constexpr int Edge = 1;
    Image mask(_page.width, _page.height);
    for (const auto& [x, y] : _taken)
      for (int row = std::max(y - Edge, 0); row <= std::min(y + Edge, _page.height - 1); ++row)
        for (int column = std::max(x - Edge, 0); column <= std::min(x + Edge, _page.width - 1); ++column)
          mask.Row(row)[column * 4 + 3] = 255;
    return mask;
  }

 private:
  bool IsInside(int x, int y) const { return x >= 0 && y >= 0 && x < _page.width && y < _page.height; }
  std::size_t IndexOf(int x, int y) const {
    return std::size_t(y) * std::size_t(_page.width) + std::size_t(x);
  }
  bool IsTaken(int x, int y) const { return _isTaken[IndexOf(x, y)]; }
  const std::uint8_t* PixelOf(int x, int y) const { return _page.Row(y) + x * _page.channels; }
  void Take(int x, int y) {
    _isTaken[IndexOf(x, y)] = true;
    _taken.emplace_back(x, y);
    _open.emplace_back(x, y);
  }
  bool IsLikeSeed(const std::uint8_t* pixel) const {
    constexpr int Noticeable = 40;
    for (int i = 0; i < 3; ++i)
      if (std::abs(pixel[i] - _seed[i]) > Noticeable) return false;
    return true;
  }

  const Image& _page;
  const std::uint8_t* _seed = nullptr;
  std::vector<bool> _isTaken = std::vector<bool>(std::size_t(_page.width) * std::size_t(_page.height));
  std::vector<std::pair<int, int>> _taken, _open;
};

}  // namespace

void ClosedArea::Close(Vec2 place) {
  constexpr int Width = 1024;  // of the photograph, without sparkles and hands
  const Vec2 middle = Place().Position().XY();
  const Image page = Painting::TakePhotoOf(Object(), Rect::Around(middle, size), *camera, Width);
  Area area(page);
  std::vector<Affine> copies;
  PaintMirror::FindCopies(copies);
  for (const Affine& copy : copies) {
    const Vec2 fromMiddle = copy.Point(place) - middle;
    area.GrowFrom(int((fromMiddle.x / size.x + 0.5f) * float(page.width)),
                  int((fromMiddle.y / size.y + 0.5f) * float(page.height)));
  }
  mask->texture = MakeShared<Texture>(area.Mask());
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
