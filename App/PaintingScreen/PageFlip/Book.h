#pragma once
#include <optional>
#include <vector>

#include "App/PaintingScreen/PageFlip/CachedAnimationData.h"
#include "Graphics/Mesh.h"
#include "UI/UI.h"

namespace App::PaintingScreen {

using namespace Engine;

// A page that is as large as its rectangle and hangs on a spine along the left edge. Its lower right corner
// can be pulled over to the other side: the page bends there, shows its back and a shadow on what is below.
class Book : public UI::Graphic {
 public:
  Shared<Sprite> page;      // none: nothing is seen
  Shared<Sprite> backPage;  // none: it is plain
  Color back = Color::Hex(0xFFF8EC);

  // Where the corner follows to, from 0 (it lies) to 1 (the page is turned): in an arc.
  void TurnTo(float share);
  // By a hand that holds the corner.
  void PullTo(Vec2 point) { _hand = point; }
  Vec2 Corner() const;
  // The share of its rectangle that the page has left, or a little more.
  Rect Uncovered() const;

  CachedAnimationFrameData KeyFrame() const;

  void Draw(const UI::Paint& paint) override;

 private:
  using Shape = std::vector<Vertex>;
  // Where the page is bent: what lies beyond the middle, in the direction, is turned over.
  struct Fold {
    Vec2 middle, direction;
    float Beyond(Vec2 point) const { return (point - middle).Dot(direction); }
  };

  Fold GetFold() const;
  Vec2 OnArc() const;
  Shape PageShape() const;
  void DrawFront(const UI::Paint& paint, const Fold& fold) const;
  void DrawShadow(const UI::Paint& paint, const Fold& fold) const;
  void DrawBack(const UI::Paint& paint, const Fold& fold) const;
  Vec2 BackUV(Vec2 place) const;
  void Draw(const UI::Paint& paint, const Shape& shape, const Texture* texture) const;

  float _share = 0;
  std::optional<Vec2> _hand;
};

}  // namespace App::PaintingScreen
