#include "Engine/Painting/PaintingTest.h"
#include "Painting/PaintMask.h"
#include "Painting/PaintMirror.h"
#include "Painting/PaintShaders.h"

namespace Engine {
namespace {

class StampTest : public PaintingTest {
 protected:
  // Solid below, clear above.
  static Shared<Sprite> LowerHalf() {
    Image half(200, 200);
    for (int y = 0; y < 100; ++y) std::fill_n(half.Row(y), half.RowSize(), 255);
    return MakeShared<Sprite>(MakeShared<Texture>(half));
  }
};

TEST_F(StampTest, TransparentGroundTakesTheColourWithoutADarkFringe) {
  for (const bool isDirect : {PaintShaders::Current().isDirect, false}) {
    PaintShaders::Current().isDirect = isDirect;
    PaintShaders::Current().paintsInMemory &= isDirect;
    auto& surface = AddSurface();
    Stroke(AddPainter<SpherePainter>(), {-0.5f, -0.3f}, {0.5f, 0.4f});
    const Image image = Pixels(surface, isDirect ? "" : "Merged");
    int edges = 0;
    for (int y = 0; y < image.height; ++y)
      for (int x = 0; x < image.width; ++x) {
        const Color pixel = At(image, x, y);
        if (pixel.a == 0) continue;
        edges += pixel.a < 1;
        ASSERT_EQ(pixel.WithAlpha(1), Red) << x << "," << y;
      }
    EXPECT_GT(edges, 100) << "the edge is soft";
    EXPECT_EQ(Pixel(image, 100, 105 + 26), 0xFF0000u) << "clear, but the edge is mixed with it on the screen";
    EXPECT_EQ(At(image, 100, 105), Red);
    surface.Object().DestroyNow();
  }
}

// Each bend must be closed outside and solid inside, whatever its angle.
TEST_F(StampTest, BentLinesAreAsRoundAsTheirDots) {
  auto& surface = AddSurface();
  std::vector<Vec2> dots;
  Vec2 at{-0.6f, -0.6f};
  for (int i = 0; i < 80; ++i) dots.push_back(at += Vec2{0.05f, 0}.Rotated(float(i) * float(i) * 0.9f));
  for (const Vec2 dot : dots) surface.AddCommand({.position = dot, .radius = 0.1f, .color = Red});
  const Image bent = Pixels(surface);
  surface.Clear();
  for (const Vec2 dot : dots) {
    surface.AddCommand({.position = dot, .radius = 0.1f, .color = Red});
    surface.ExecuteCommands();
  }
  const Image single = Pixels(surface, "Dots");
  for (int y = 0; y < 200; ++y)
    for (int x = 0; x < 200; ++x) ASSERT_NEAR(At(bent, x, y).a, At(single, x, y).a, 0.5f) << x << "," << y;
}

// Across each stroke its paint, in hundredths of a unit, must be as wide as the tip.
TEST_F(StampTest, StrokesAreAsWideInEveryDirectionWhateverThePixels) {
  for (const Vec2 size : {Vec2{200, 200}, {400, 100}, {90, 300}}) {
    auto& surface = AddSurface();
    surface.SetSize(int(size.x), int(size.y));
    const Vec2 pixelsPerUnit = size / 2;
    for (const float angle : {0.0f, 45.0f, 90.0f, 160.0f}) {
      const Vec2 way = Vec2{0.6f, 0}.Rotated(angle), across = Vec2{0.01f, 0}.Rotated(angle + 90);
      surface.Clear();
      Stroke(AddPainter<SpherePainter>(), {}, {});
      Stroke(AddPainter<SpherePainter>(), -way, way);
      const Image image = Pixels(surface, std::to_string(int(size.x)) + "At" + std::to_string(int(angle)));
      const auto width = [&](Vec2 middle) {
        float sum = 0;
        for (int i = -50; i <= 50; ++i) {
          const Vec2 pixel = (middle + across * float(i) + Vec2{1, 1}) * pixelsPerUnit;
          sum += At(image, int(pixel.x), int(pixel.y)).a;
        }
        return sum;
      };
      EXPECT_NEAR(width({}), 40, 3) << size.x << ", in the middle, at " << angle;
      EXPECT_NEAR(width(way * 0.7f), 40, 3) << size.x << ", towards the end, at " << angle;
    }
    surface.Object().DestroyNow();
  }
}

TEST_F(StampTest, EachBlendKindDoesItsPart) {
  auto& surface = AddSurface();
  surface.SetInitial(Green.WithAlpha(0.6f));
  surface.Clear();
  auto& painter = AddPainter<SpherePainter>(Red, 0.1f);
  const auto stroke = [&](PaintBlend blend, Color color, float opacity, float y) {
    painter.blend = blend;
    painter.color = color;
    painter.opacity = opacity;
    painter.HandleHitPoint({.position = {0, y}});
  };
  for (const float y : {0.0f, 0.3f, 0.6f, 0.9f}) stroke(PaintBlend::Normal, Blue, 1, y);
  stroke(PaintBlend::Replace, White.WithAlpha(0), 1, 0);
  stroke(PaintBlend::Initial, White, 1, 0.3f);
  stroke(PaintBlend::Normal, Red, 0.5f, 0.6f);
  const Image image = Pixels(surface);
  EXPECT_EQ(At(image, 100, 100).a, 0);
  EXPECT_EQ(At(image, 100, 130), Green.WithAlpha(0.6f));
  EXPECT_NEAR(At(image, 100, 160).r, 0.5f, 0.01f);
  EXPECT_NEAR(At(image, 100, 160).b, 0.5f, 0.01f);
  EXPECT_EQ(At(image, 100, 190), Blue);
}

TEST_F(StampTest, LooksTheSameWhereShadersCannotReadTheSurface) {
  if (!PaintShaders::Current().isDirect) GTEST_SKIP() << "here they can't";
  const auto paint = [&](bool isDirect, Color ground) {
    PaintShaders::Current().isDirect = isDirect;
    auto& surface = AddSurface(LowerHalf());
    surface.SetInitial(ground);
    surface.Clear();
    const auto line = [&](PaintBlend blend, Color color, float opacity, Vec2 from, Vec2 to) {
      surface.AddCommand({.position = from,
                          .endPosition = to,
                          .radius = 0.2f,
                          .color = color,
                          .opacity = opacity,
                          .blend = blend});
    };
    for (float t = -0.6f; t < 0.6f; t += 0.02f) {
      line(PaintBlend::Normal, Red, 1, {t, t}, {t + 0.02f, t + 0.02f});
      surface.ExecuteCommands();  // as a slow finger has it
    }
    line(PaintBlend::Normal, Blue, 0.5f, {-0.6f, 0.6f}, {0.6f, -0.6f});
    line(PaintBlend::Replace, White.WithAlpha(0), 0.7f, {-0.6f, 0}, {0, 0});
    line(PaintBlend::Initial, White, 1, {0.4f, -0.6f}, {0.4f, 0.6f});
    return Pixels(surface, isDirect ? "" : "Merged");
  };
  for (const Color ground : {Green.WithAlpha(0.5f), Engine::Clear}) {
    const Image direct = paint(true, ground), merged = paint(false, ground);
    for (std::size_t i = 0; i < direct.bytes.size(); ++i) {
      const auto seen = [i](const Image& image) { return image.bytes[i] * image.bytes[i | 3] / 255; };
      ASSERT_NEAR(seen(direct), seen(merged), 3) << i;
    }
  }
}

TEST_F(StampTest, PaintNobodySeesLeavesThePixelsBitForBit) {
  auto& surface = AddSurface();
  Image noise(200, 200);
  Random random(7);
  for (auto& byte : noise.bytes) byte = std::uint8_t(random.Range(0, 256));
  surface.Load(noise);
  surface.AddCommand({.radius = 2, .opacity = 0});
  surface.ExecuteCommands();
  EXPECT_EQ(Pixels(surface), noise);
  EXPECT_FALSE(surface.HasChanges());
  Stroke(AddPainter<SpherePainter>(Red, 0.01f), {0, 0}, {0, 0});
  Stroke(AddPainter<SpherePainter>(Red, 0.01f), {-0.9f, -0.9f}, {-0.9f, -0.9f});
  Image painted = Pixels(surface);
  int different = 0;
  for (std::size_t i = 0; i < noise.bytes.size(); i += 4)
    different += !std::equal(&noise.bytes[i], &noise.bytes[i] + 4, &painted.bytes[i]);
  EXPECT_LT(different, 40) << "only what the dots cover";
}

TEST_F(StampTest, TipsTilesAndAngles) {
  auto& surface = AddSurface();
  auto& painter = AddPainter<DecalPainter>(White, 0.4f);
  painter.shape = Square(8)->GetTexture();
  painter.scale = {1, 0.25f};
  painter.angle = 90;
  Image tile(20, 20);
  for (int y = 0; y < 20; ++y)
    for (int x = 0; x < 20; ++x) {
      std::uint8_t* pixel = tile.Row(y) + std::size_t(x) * 4;
      pixel[3] = 255;
      pixel[(x < 10) == (y < 10) ? 0 : 2] = 255;
    }
  painter.tileTexture = MakeShared<Texture>(tile);
  painter.tileTexture->SetWrap(Wrap::Repeat);
  painter.HandleHitPoint({.position = {-0.5f, 0}});
  painter.HandleHitPoint({.position = {0.53f, 0}});
  const Image image = Pixels(surface);
  EXPECT_EQ(At(image, 45, 65), Red) << "upright";
  EXPECT_EQ(At(image, 65, 100).a, 0);
  EXPECT_EQ(At(image, 145, 65), Red) << "the tiles lie on the surface, not on the tip";
  EXPECT_EQ(At(image, 155, 65), Blue);
}

TEST_F(StampTest, MasksAndTheSpritesOwnShapeHoldPaintIn) {
  auto& surface = AddSurface(LowerHalf());
  PaintMask* mask = nullptr;
  Add("Mask", [&](SceneObject& object) {
    object.Place().SetLocalPosition(Vec2{-0.5f, 0});
    mask = &object.AddComponent<PaintMask>();
    mask->texture = Square(4)->GetTexture();
    mask->stretch = {1, 2};
  });
  auto& fill = AddPainter<SpherePainter>(Red, 5);
  fill.HandleHitPoint({.position = {0.8f, 0}});
  Image image = Pixels(surface);
  EXPECT_EQ(At(image, 50, 50), Red);
  EXPECT_EQ(At(image, 150, 50).a, 0) << "outside of the mask";
  EXPECT_EQ(At(image, 50, 150).a, 0) << "outside of the sprite";
  mask->SetEnabled(false);
  fill.HandleHitPoint({});
  EXPECT_EQ(At(Pixels(surface), 150, 50), Red);
}

// Also where the copies of a stroke touch and cross each other.
TEST_F(StampTest, EvenMirrorsMakeWheelsOfTwoToEightStrokes) {
  auto& surface = AddSurface();
  auto& painter = AddPainter<SpherePainter>(Red, 0.05f);
  std::vector<Affine> copies;
  for (const int count : {1, 2, 3, 4}) {
    SceneObject& mirrors = Add("Mirrors", [&](SceneObject& parent) {
      for (int i = 0; i < count; ++i)
        parent.AddChild("Mirror", [&](SceneObject& object) {
          object.Place().SetLocalRotation(180 * float(i) / float(count));
          object.AddComponent<PaintMirror>();
        });
    });
    PaintMirror::FindCopies(copies);
    EXPECT_EQ(copies.size(), 2 * count);
    surface.Clear();
    const Vec2 way[] = {{0.02f, 0.05f}, {0.2f, 0.6f}, {0.3f, 0.9f}, {-0.1f, 0.8f}, {0.4f, 0.3f}};
    for (std::size_t i = 1; i < std::size(way); ++i) Stroke(painter, way[i - 1], way[i]);
    const Image image = Pixels(surface, std::to_string(2 * count));
    for (const Affine& copy : copies)
      for (std::size_t i = 1; i < std::size(way); ++i)
        for (float t = 0; t <= 1; t += 0.1f) {
          const Vec2 place = copy.Point(Lerp(way[i - 1], way[i], t)) * 100.0f + Vec2{100, 100};
          EXPECT_EQ(At(image, int(place.x), int(place.y)), Red) << count << ": " << place.x << "," << place.y;
        }
    mirrors.DestroyNow();
  }
}

TEST_F(StampTest, PaintersReachTheirGroupOrTheirTarget) {
  auto& left = AddSurface({-0.5f, 0}, 100);
  auto& right = AddSurface({0.5f, 0}, 100);
  auto& painter = AddPainter<SpherePainter>(Red, 3);
  const auto paint = [&] {
    painter.HandleHitPoint({});
    PaintingState::Current().ExecuteCommands();
    const std::pair result{left.HasChanges(), right.HasChanges()};
    PaintingState::Current().ClearAll();
    return result;
  };
  EXPECT_EQ(paint(), std::pair(true, true));
  painter.targetModel = *right.Sprite();
  EXPECT_EQ(paint(), std::pair(false, true));
  painter.targetModel = nullptr;
  right.group = 10;
  EXPECT_EQ(paint(), std::pair(true, false));
  left.Sprite()->SetEnabled(false);
  EXPECT_EQ(paint(), std::pair(false, false));
}

TEST_F(StampTest, ModifiersRepeatFromTheirSeed) {
  auto& surface = AddSurface();
  auto& painter = AddPainter<DecalPainter>(Red, 0.1f);
  painter.shape = Square(4)->GetTexture();
  painter.modifiers.Add(std::make_shared<RandomAngle>());
  painter.modifiers.Add(std::make_shared<RandomScale>());
  const auto rainbow = std::make_shared<RainbowColor>();
  rainbow->gradient = Gradient({{0, Red}, {0.5f, Green}, {1, Blue}}, {{0, 1}});
  rainbow->changeMultiplier = 50;
  const auto paint = [&](int seed, const std::string& name) {
    surface.Clear();
    PaintLineHit hit;
    hit.seed = seed;
    hit.position = {-0.8f, -0.5f};
    hit.endPosition = {0.8f, 0.5f};
    hit.clip = true;
    painter.HandleHitPoint(hit);
    painter.HandleHitLine(hit);
    return Pixels(surface, name);
  };
  const Image first = paint(1, "1");
  EXPECT_EQ(paint(1, "1"), first);
  EXPECT_NE(paint(2, "2"), first);
  painter.modifiers.Add(rainbow);
  paint(1, "Rainbow");
  EXPECT_EQ(painter.modifiers.Find<RainbowColor>(), rainbow);
  painter.modifiers.RemoveFirst<RainbowColor>();
  EXPECT_EQ(painter.modifiers.Count(), 2u);
}

}  // namespace
}  // namespace Engine
