#include <gtest/gtest.h>

#include "Graphics/DrawList.h"

namespace Engine {
namespace {

TEST(RegroupTest, PiecesPassOnlyWhatTheyDontTouch) {
  const DrawStyle plain, other{.mask = MaskInteraction::VisibleInside};
  const auto quad = [](float x) { return MakeQuad({}, {x, 0, 10, 10}); };
  const auto firstX = [](const DrawList& list, std::size_t batch, std::uint32_t corner) {
    const DrawData& data = list.Data();
    return data.vertices[data.corners[data.batches[batch].first + corner]].position.x;
  };
  DrawList list;
  for (const float x : {0.0f, 20.0f, 40.0f}) {
    list.AddQuad(quad(x), plain);
    list.AddQuad(quad(x + 5), other);
  }
  list.Regroup();
  ASSERT_EQ(list.DrawCalls(), 2);
  EXPECT_EQ(firstX(list, 0, 12), 40);
  EXPECT_EQ(firstX(list, 1, 6), 25);

  list.AddQuad(quad(45), plain);  // over one of the others
  list.AddQuad(quad(90), other);
  list.PushClip(Affine::Of({}, 45, {1, 1}), {-100, -100, 300, 300});
  list.AddQuad(quad(70), plain);
  list.PopClip();
  list.AddQuad(quad(100), plain);
  const int before = list.DrawCalls();
  list.Regroup();
  EXPECT_EQ(list.DrawCalls(), before - 1);
  EXPECT_EQ(firstX(list, 2, 0), 45);
}

}  // namespace
}  // namespace Engine
