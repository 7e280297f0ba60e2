#include "Engine/Painting/PaintingTest.h"
#include "Painting/PaintMirror.h"
#include "Workshop/Compute/LineStrokeProcessor.h"
#include "Workshop/Compute/StandardStrokeProcessor.h"

namespace Workshop {
namespace {

using namespace Engine;

class ComputeTest : public PaintingTest {
 protected:
  template <class Processor, class Painter>
  Processor& AddBrush() {
    SceneObject& brush = Add("Brush", [](SceneObject& object) {
      auto& painter = object.AddComponent<Painter>();
      painter.brushShapeTexture = Square(8)->GetTexture();
      object.AddComponent<Processor>();
    });
    return brush.Get<Processor>();
  }
  static void Paint(IHitLineReceiver& processor, Vec2 from, Vec2 to) {
    PaintingState::Current().NeedStep();
    PaintLineHit hit;
    hit.position = from;
    hit.endPosition = to;
    processor.HandleHitLine(hit);
  }
};

TEST_F(ComputeTest, DabsCoverOnlyTheirBox) {
  struct Case {
    PaintPoint point;
    int groupsX, groupsY, left;
  };
  for (const Case& c : std::initializer_list<Case>{{{{0.5f, 0.5f}, 0.04f}, 1, 1, 46},
                                                   {{{0.5f, 0.5f}, 0.045f}, 2, 2, 45},
                                                   {{{0, 0.5f}, 0.08f}, 1, 2, 0},
                                                   {{{1.2f, 0.5f}, 0.1f}, 0, 0, 110}}) {
    const DispatchInfo info(c.point, {100, 100});
    EXPECT_EQ(info.groupsX, c.groupsX) << c.point.uv.x;
    EXPECT_EQ(info.groupsY, c.groupsY) << c.point.uv.x;
    EXPECT_EQ(info.box.left, c.left);
    EXPECT_EQ(info.isValid, c.groupsX > 0);
  }
}

TEST_F(ComputeTest, PaintsWithinMasksAndCanBeUndone) {
  auto& surface = AddSurface({}, 300);
  surface.SetSize(300, 150);
  Add("Mask",
      [](SceneObject& object) { object.AddComponent<PaintMask>().texture = Square(4)->GetTexture(); });
  auto& processor = AddBrush<StandardStrokeProcessor, ComputePainter>();
  const Image blank = Pixels(surface, "Blank");
  Paint(processor, {-1, 0}, {1, 0});
  const Image screen = Frame();
  EXPECT_EQ(Pixel(screen, 200, 150), 0xFF0000u);
  EXPECT_EQ(Pixel(screen, 155, 150), 0xFF0000u);
  EXPECT_EQ(Pixel(screen, 140, 150), 0xFFFFFFu) << "outside of the mask";
  EXPECT_EQ(Pixel(screen, 200, 150 + 45), 0xFF0000u) << "as wide as high on the screen";
  EXPECT_EQ(Pixel(screen, 200, 150 + 55), 0xFFFFFFu);
  PaintingState::Current().Undo();
  EXPECT_EQ(Pixels(surface), blank);
}

TEST_F(ComputeTest, LinesAreRepeatedByMirrorsAndPointsAreNone) {
  auto& surface = AddSurface({}, 300);
  auto& processor = AddBrush<LineStrokeProcessor, InterpolatingPainter>();
  Paint(processor, {1, 1}, {1, 1});
  Frame();
  EXPECT_FALSE(surface.HasChanges());
  for (const float angle : {0.0f, 90.0f})
    Add("Mirror", [&](SceneObject& object) {
      object.Place().SetLocalRotation(angle);
      object.AddComponent<PaintMirror>();
    });
  Paint(processor, {0.9f, 0.9f}, {1.1f, 0.9f});
  const Image screen = Frame();
  for (const Vec2 place : {Vec2{100, 90}, {-100, 90}, {100, -90}, {-100, -90}})
    EXPECT_EQ(Pixel(screen, 200 + int(place.x), 150 + int(place.y)), 0xFF0000u) << place.x << "," << place.y;
  EXPECT_EQ(Pixel(screen, 200, 240), 0xFFFFFFu);
}

}  // namespace
}  // namespace Workshop
