#include "BucketTest.h"
#include "Core/Random.h"
#include "Painting/PaintingState.h"

namespace App::Tools {
namespace {

// The lines of a house with a door and a window of four panes.
constexpr Vec2 Lines[][2] = {{{-3, 0.5f}, {-3, -4}},         {{-3, -4}, {3, -4}},
                             {{3, -4}, {3, 0.5f}},           {{3, 0.5f}, {-3, 0.5f}},
                             {{-3, 0.5f}, {0, 4}},           {{0, 4}, {3, 0.5f}},
                             {{-2, -4}, {-2, -1.5f}},        {{-2, -1.5f}, {-0.8f, -1.5f}},
                             {{-0.8f, -1.5f}, {-0.8f, -4}},  {{0.6f, -2.4f}, {2.2f, -2.4f}},
                             {{2.2f, -2.4f}, {2.2f, -0.8f}}, {{2.2f, -0.8f}, {0.6f, -0.8f}},
                             {{0.6f, -0.8f}, {0.6f, -2.4f}}, {{1.4f, -2.4f}, {1.4f, -0.8f}},
                             {{0.6f, -1.6f}, {2.2f, -1.6f}}};
constexpr Vec2 Parts[] = {{0, 2},        {-0.2f, -0.5f}, {-1.4f, -2.8f}, {1, -1.2f},
                          {1.8f, -1.2f}, {1, -2},        {1.8f, -2},     {-5, 3}};

// Drawn and filled by a small hand: lines miss their ends a little, and the bucket goes astray by up to three
// millimetres.
class HousesTest : public BucketTest {
 protected:
  void DrawHouse() {
    Take("Pencil");
    for (const auto& [from, to] : Lines) player_.Drag(OnScreen(Near(from)), OnScreen(Near(to)), 0.05);
  }
  void FillHouse() {
    Take("Fill");
    for (std::size_t i = 0; i < std::size(Parts); ++i) {
      TakeColor(i % 2 ? Yellow : Red);
      player_.Tap(OnScreen(Parts[i]) + Astray());
    }
  }

 private:
  Vec2 Near(Vec2 place) { return place + Vec2{random_.Range(-0.15f, 0.15f), random_.Range(-0.15f, 0.15f)}; }
  Vec2 Astray() {
    const float most = 3 * GetParam().dpi / 25.4f;
    return Vec2{random_.Range(0.0f, most), 0}.Rotated(random_.Range(0.0f, 360.0f));
  }

  Random random_{1};
};

TEST_P(HousesTest, KeepTheirLinesWhenTheirPartsAreFilled) {
  int spoilt = 0;
  for (int house = 0; house < 12; ++house) {
    PaintingState::Current().ClearAll();
    DrawHouse();
    const Image drawn = Strokes();
    FillHouse();
    spoilt += Strokes() != drawn;
  }
  EXPECT_EQ(spoilt, 0);
}

INSTANTIATE_TEST_SUITE_P(Sheets, HousesTest, testing::Values(Sheet, SheetOnPhone));

}  // namespace
}  // namespace App::Tools
