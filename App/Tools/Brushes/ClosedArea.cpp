#include "App/Tools/Brushes/ClosedArea.h"

#include <algorithm>

#include "App/Tools/Brushes/SoftEdges.h"

namespace App::Tools {
namespace {

// Glitter varies from place to place, but is speckled up to its ends. A flat stroke beside it isn't.
bool IsLikeFromAfar(const std::uint8_t* color, const std::uint8_t* first) {
  constexpr int Flat = 3, NoticeableInGlitter = 60;
  if (first[3] <= Flat) return DifferenceOf(color, first) <= Noticeable;
  return 2 * color[3] >= first[3] && DifferenceOf(color, first) <= NoticeableInGlitter;
}

}  // namespace

// Glitter stops it everywhere: it got one speck, or many that hang together.
bool ClosedArea::Extent::IsFrayed() const {
  constexpr int Large = 2000;
  return 3 * stops > size || (size > Large && 5 * stops > size);
}

void ClosedArea::GrowFrom(int x, int y) {
  if (!_page.Has(x, y)) return;
  const std::size_t begin = _page.IndexOf(x, y), firstRun = _runs.size();
  const PageLayer layer = LayerAt(begin);
  if (_isTaken[begin] || layer == PageLayer::Print) return;
  const auto looksLikeIt = [&](std::size_t pixel) {
    return LayerAt(pixel) == layer && DifferenceOf(SeenAt(pixel), SeenAt(begin)) <= Noticeable;
  };
  if (!Grow(x, y, looksLikeIt).IsFrayed()) return;
  GiveBackFrom(firstRun);
  const std::uint8_t *afar = SeenFromAfar(layer).bytes.data(), *first = afar + 4 * begin;
  Grow(x, y,
       [&](std::size_t pixel) { return LayerAt(pixel) == layer && IsLikeFromAfar(afar + 4 * pixel, first); });
}

const Image& ClosedArea::SeenFromAfar(PageLayer layer) {
  const auto [found, isNew] = _seenFromAfar.try_emplace(layer);
  if (isNew) found->second = LookFromAfar(_page, _seen, layer);
  return found->second;
}

template <class Likeness>
ClosedArea::Extent ClosedArea::Grow(int x, int y, const Likeness& isLike) {
  const bool isStroke = LayerAt(_page.IndexOf(x, y)) == PageLayer::Stroke;
  Extent extent;
  const auto stopAt = [&](int column, int row) { extent.stops += isStroke || IsOpen(column, row); };
  std::vector<Run> open{{x, x + 1, y}};  // where it may go on
  while (!open.empty()) {
    const Run part = open.back();
    open.pop_back();
    for (int at = part.left; at < part.right; ++at) {
      if (_isTaken[_page.IndexOf(at, part.y)]) continue;
      const Run run = FindRun(at, part.y, isLike);
      stopAt(run.right, run.y);
      if (run.Length() == 0) continue;
      stopAt(run.left - 1, run.y);
      extent.size += run.Length();
      Mark(run, true);
      _runs.push_back(run);
      for (const int row : {run.y - 1, run.y + 1})
        if (_page.Has(run.left, row)) open.push_back({run.left, run.right, row});
      at = run.right;
    }
  }
  return extent;
}

bool ClosedArea::IsOpen(int x, int y) const {
  if (!_page.Has(x, y)) return false;
  const std::size_t pixel = _page.IndexOf(x, y);
  return LayerAt(pixel) == PageLayer::Ground && _page.Stroke(pixel)[3] == 0;
}

// Around that pixel; empty if it isn't alike itself.
template <class Likeness>
ClosedArea::Run ClosedArea::FindRun(int x, int y, const Likeness& isLike) const {
  const std::size_t row = _page.IndexOf(0, y);
  const auto isFree = [&](int column) {
    return !_isTaken[row + std::size_t(column)] && isLike(row + std::size_t(column));
  };
  Run run{x, x, y};
  while (run.right < _page.Width() && isFree(run.right)) ++run.right;
  while (run.right > x && run.left > 0 && isFree(run.left - 1)) --run.left;
  return run;
}

void ClosedArea::Mark(const Run& run, bool isTaken) {
  std::fill_n(_isTaken.begin() + std::ptrdiff_t(_page.IndexOf(run.left, run.y)), run.Length(), isTaken);
}

void ClosedArea::GiveBackFrom(std::size_t firstRun) {
  for (; _runs.size() > firstRun; _runs.pop_back()) Mark(_runs.back(), false);
}

void ClosedArea::LiftStrokes() {
  std::vector<std::size_t> edge;
  for (const Run& run : _runs) {
    if (LayerAt(_page.IndexOf(run.left, run.y)) != PageLayer::Stroke) continue;
    for (int x = run.left; x < run.right; ++x) {
      const std::size_t pixel = _page.IndexOf(x, run.y);
      _page.Stroke(pixel)[3] = 0;
      if (IsAtEdge(x, run.y)) edge.push_back(pixel);
    }
  }
  LiftSoftEdges(edge, _page, _isTaken);
}

bool ClosedArea::IsAtEdge(int x, int y) const {
  const auto isOutside = [&](int column, int row) {
    return _page.Has(column, row) && !_isTaken[_page.IndexOf(column, row)];
  };
  return isOutside(x - 1, y) || isOutside(x + 1, y) || isOutside(x, y - 1) || isOutside(x, y + 1);
}

}  // namespace App::Tools
