#pragma once
#include <functional>
#include <map>
#include <vector>

#include "App/Tools/Brushes/PagePixels.h"

namespace App::Tools {

// What lines close off around some places. It is either paper or strokes, whichever a place is on, as far as
// that looks the same: a stroke is never taken for the paper beside it, however near their colours are.
class ClosedArea {
 public:
  explicit ClosedArea(PagePixels& page) : _page(page), _seen(LookAt(page)), _isTaken(page.Count()) {}

  void GrowFrom(int x, int y);
  bool HasMoreThanSpecks(const std::function<bool(std::size_t pixel)>& isSo) const;
  // Off the page, with their soft edges.
  Bytes LiftLines();  // then they are no part of the area any more: 1 for their pixels, empty without any
  void LiftSurfaces() { Lift(RunsOf(Kind::Surface), _isTaken); }
  const Bytes& Pixels() const { return _isTaken; }  // 1 for those in it

 private:
  struct Run {  // of pixels side by side
    int left, right, y;
    int Length() const { return right - left; }
  };
  using Runs = std::vector<Run>;
  enum class Kind { Paper, Line, Surface };  // the last is a broad stroke
  struct Patch {                             // of what looks the same
    Kind kind = Kind::Paper;
    Runs runs;
    int size = 0, stops = 0;  // how often it met what is no printed line; on paper, no line at all
    bool IsFrayed() const;
  };

  const std::uint8_t* SeenAt(std::size_t pixel) const { return _seen.bytes.data() + 4 * pixel; }
  PageLayer LayerAt(std::size_t pixel) const { return PageLayer(SeenAt(pixel)[3]); }
  bool IsOpen(int x, int y) const;  // without the soft edge of a line
  bool IsPrint(int x, int y) const;
  const Image& SeenFromAfar(PageLayer layer);
  template <class Likeness>
  Patch Grow(int x, int y, const Likeness& isLike);
  template <class Likeness>
  Run FindRun(int x, int y, const Likeness& isLike) const;
  void Mark(const Run& run, bool isTaken);
  Runs RunsOf(Kind kind) const;
  bool IsBroad(Runs strokes) const;
  void Lift(const Runs& strokes, Bytes& area);
  bool IsAtEdge(int x, int y) const;

  PagePixels& _page;
  Image _seen;
  std::map<PageLayer, Image> _seenFromAfar;
  Bytes _isTaken;
  std::vector<Patch> _patches;  // one for each place
};

}  // namespace App::Tools
