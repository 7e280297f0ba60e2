#include "Core/Random.h"
#include "Engine/Graphics/Picture.h"
#include "Graphics/ArrivingTextures.h"
#include "Graphics/Covers.h"

namespace Engine {
namespace {

class CoversTest : public PictureTest {
 protected:
  CoversTest() { replacing_->blend = Blend::None; }

  // Smooth colours, opaque but for a rim of that width.
  static Shared<Texture> Card(int rim) {
    Image image(64, 64);
    for (int y = 0; y < 64; ++y)
      for (int x = 0; x < 64; ++x) {
        const bool isRim = std::min({x, y, 63 - x, 63 - y}) < rim;
        const int pixel[]{4 * x, 4 * y, 30 * rim, isRim ? 90 : 255};
        std::ranges::copy(pixel, image.Row(y) + 4 * x);
      }
    return ArrivingTextures::Make(std::make_shared<PictureFile>(image), "card");
  }

  void AddAnyPiece(DrawList& list) {
    const Vec2 place{random_.Range(0.0f, 400.0f), random_.Range(0.0f, 300.0f)};
    const Vec2 size{random_.Range(-400.0f, 400.0f), random_.Range(-300.0f, 300.0f)};
    const float turn = random_.Range(0, 6) == 0 ? 20 : 0, alpha = random_.Range(0, 4) == 0 ? 0.5f : 1;
    const Rect uv = random_.Range(0, 2) == 0 ? Rect{0, 0, 1, 1} : Rect{0.7f, 0, -0.7f, 0.5f};
    const int clip = random_.Range(0, 8);
    if (clip < 2) list.PushClip(Affine::Of(place, float(clip) * 10, {1, 1}), {-80.4f, -60.6f, 170, 150});
    list.AddQuad(
        MakeQuad(Affine::Of(place, turn, size), {-0.5f, -0.5f, 1, 1}, uv, {1, random_.Value(), 1, alpha}),
        {.texture = textures_[std::size_t(random_.Range(0, 3))].Get(),
         .material = random_.Range(0, 5) == 0 ? replacing_.Get() : nullptr});
    if (clip < 2) list.PopClip();
  }

  static float AreaDrawn(const DrawList& list) {
    DrawPass pass;
    pass.Take(list.Data(), {});
    Covers({0, 0, 400, 300}).TakeOutOf(pass);
    const auto at = [&](std::uint32_t corner) {
      return pass.data.vertices[pass.data.corners[corner]].position;
    };
    float area = 0;
    for (const DrawData::Batch& batch : pass.data.batches)
      for (std::uint32_t i = batch.first; i < batch.first + batch.count; i += 3)
        area += std::abs((at(i + 1) - at(i)).Cross(at(i + 2) - at(i))) / 2;
    return area;
  }

  Random random_{7};
  std::array<Shared<Texture>, 3> textures_{nullptr, Card(0), Card(5)};
  Shared<Material> replacing_ = MakeShared<Material>();
};

TEST_F(CoversTest, ThePictureStaysTheSame) {
  for (int round = 0; round < 60; ++round) {
    FrameTarget frame(400, 300);
    RenderTarget plain(400, 300);
    DrawList list;
    for (int piece = 0; piece < 10; ++piece) AddAnyPiece(list);
    frame.Begin();
    for (RenderTarget* target : std::array<RenderTarget*, 2>{&frame, &plain})
      target->Clear(Black), list.Draw(*target);
    frame.End();
    const auto areAlike = [](int a, int b) { return std::abs(a - b) <= 2; };
    ASSERT_TRUE(
        std::ranges::equal(frame.GetTexture()->Read().bytes, plain.GetTexture()->Read().bytes, areAlike))
        << "round " << round;
  }
}

TEST_F(CoversTest, NoPixelIsDrawnUnderAnOpaqueOne) {
  DrawList list;
  list.AddQuad(MakeQuad({}, {0, 0, 400, 300}));
  list.AddQuad(MakeQuad({}, {0, 0, 400, 300}), {.texture = textures_[1].Get()});
  list.AddQuad(MakeQuad({}, {50, 50, 200, 100}));
  EXPECT_NEAR(AreaDrawn(list), 400 * 300, 1);
}

TEST_F(CoversTest, APictureThatReplacesWhatIsBelowCoversItHoweverClearItIs) {
  DrawList list;
  list.AddQuad(MakeQuad({}, {0, 0, 400, 300}));
  list.AddQuad(MakeQuad({}, {0, 0, 400, 300}), {.texture = textures_[2].Get(), .material = replacing_.Get()});
  EXPECT_NEAR(AreaDrawn(list), 400 * 300, 1);
}

TEST_F(CoversTest, ALargeOneCountsUnderHoweverManySmallOnes) {
  DrawList list;
  for (int layer = 0; layer < 2; ++layer) list.AddQuad(MakeQuad({}, {0, 0, 400, 300}));
  for (int i = 0; i < 70; ++i) list.AddQuad(MakeQuad({}, {float(i), 0, 70, 70}));
  EXPECT_LT(AreaDrawn(list), 1.5 * 400 * 300);
}

TEST_F(CoversTest, AClipAroundNothingIsNotDrawn) {
  DrawList list;
  list.PushClip(MakeQuad({}, {0, 0, 100, 100}), textures_[2].Get());
  list.PopClip();
  EXPECT_TRUE(list.IsEmpty());
  EXPECT_FALSE(list.Data().usesStencil);
}

}  // namespace
}  // namespace Engine
