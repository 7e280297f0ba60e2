#include "Engine/Graphics/Picture.h"
#include "Graphics/DrawList.h"

namespace Engine {
namespace {

constexpr std::uint32_t Red = 0xFF0000, Green = 0x00FF00, None = 0x000000;

class DrawListTest : public PictureTest {
 protected:
  Image Draw() {
    RenderTarget target(100, 100);
    target.Clear(Black);
    list_.Draw(target);
    const Image image = target.GetTexture()->Read();
    Keep(image);
    return image;
  }
  void Fill(Color color) { list_.AddQuad(MakeQuad({}, {0, 0, 100, 100}, {0, 0, 1, 1}, color)); }

  DrawList list_;
};

TEST_F(DrawListTest, ClipsNarrowEachOtherUprightAndTurned) {
  list_.PushClip({}, {10, 10, 80, 80});
  list_.PushClip(Affine::Of({50, 50}, 45, {1, 1}), {-30, -30, 60, 60});
  Fill(Color::Hex(Red));
  list_.PushClip({}, {50, 0, 50, 100});
  Fill(Color::Hex(Green));
  list_.PopClip();
  list_.PopClip();
  list_.PushClip(Affine::Of({20, 20}, 45, {1, 1}), {-3, -3, 6, 6});
  Fill(Color::Hex(Green));
  const Image image = Draw();
  EXPECT_EQ(Pixel(image, 30, 50), Red);
  EXPECT_EQ(Pixel(image, 70, 50), Green);
  EXPECT_EQ(Pixel(image, 9, 50), None) << "cut by the outer clip";
  EXPECT_EQ(Pixel(image, 25, 25), None) << "cut by the turned clip";
  EXPECT_EQ(Pixel(image, 20, 20), Green) << "the stencil was tidied up for a clip after it";
}

TEST_F(DrawListTest, WhatLiesInsideOfAClipJoinsItsNeighbours) {
  list_.PushClip({}, {0, 0, 50, 100});
  for (int i = 0; i < 4; ++i) list_.AddQuad(MakeQuad({}, {float(i) * 10, 0, 10, 10}));
  list_.AddQuad(MakeQuad({}, {60, 0, 10, 10}));
  EXPECT_EQ(list_.DrawCalls(), 1);
}

}  // namespace
}  // namespace Engine
