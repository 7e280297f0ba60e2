#include "Engine/Painting/PaintingTest.h"

namespace Engine {
namespace {

class HistoryTest : public PaintingTest {
 protected:
  PaintingState& state_ = PaintingState::Current();
};

TEST_F(HistoryTest, OneStepAStrokeOverAllSurfaces) {
  auto& left = AddSurface({-1, 0});
  auto& right = AddSurface({1, 0});
  auto& painter = AddPainter<SpherePainter>();
  const Image blank = Pixels(left);
  Stroke(painter, {-1, 0}, {1, 0});
  painter.HandleHitLine({{.position = {1, 0}}, {1, 0.8f}});
  const Image leftAfter = Pixels(left), rightAfter = Pixels(right);
  Stroke(painter, {-1, -0.5f}, {-1, 0.5f});
  state_.Undo();
  EXPECT_EQ(Pixels(left), leftAfter);
  EXPECT_EQ(Pixels(right), rightAfter);
  EXPECT_TRUE(state_.CanUndo());
  state_.Undo();
  EXPECT_EQ(Pixels(left), blank);
  EXPECT_EQ(Pixels(right), blank);
  EXPECT_FALSE(state_.CanUndo());
  EXPECT_FALSE(state_.HasChanges());
}

TEST_F(HistoryTest, UndoBringsBackClearPixelsBesideTheStrokeToo) {
  auto& surface = AddSurface({}, 300);
  auto& painter = AddPainter<SpherePainter>();
  const Image blank = Pixels(surface);
  for (float x = 0.7f; x < 1.1f; x += 0.013f) {  // from one kept part of the surface to the next
    Stroke(painter, {}, {x, x});
    surface.ExecuteCommands();
    painter.HandleHitLine({{.position = {x, x}}, {1.3f, 1.2f}});
    surface.ExecuteCommands();
    state_.Undo();
    ASSERT_EQ(surface.CurrentTexture()->Read(), blank) << x;
  }
}

TEST_F(HistoryTest, DrummingOnOnePlaceIsOneStepAndNoneWhereNothingShows) {
  auto& surface = AddSurface();
  auto& brush = AddPainter<SpherePainter>();
  auto& rubber = AddPainter<SpherePainter>();
  rubber.blend = PaintBlend::Initial;
  const auto drum = [&](Painter& painter, Vec2 place) {
    for (int i = 0; i < 30; ++i) {
      Stroke(painter, place, place);
      FrameLoop::Current().Step(1.0 / 60);
    }
  };
  const auto colors = [&] {
    const Image image = Pixels(surface);
    return std::array{At(image, 100, 100), At(image, 130, 100)};
  };
  drum(rubber, {});
  EXPECT_FALSE(state_.CanUndo());
  EXPECT_FALSE(state_.HasChanges());
  drum(brush, {});
  drum(rubber, {0.8f, 0.8f});
  brush.color = Blue;
  drum(brush, {0.3f, 0});
  drum(rubber, {});
  EXPECT_EQ(colors(), (std::array{Red.WithAlpha(0), Blue}));
  state_.Undo();
  EXPECT_EQ(colors(), (std::array{Red, Blue}));
  state_.Undo();
  EXPECT_EQ(colors(), (std::array{Red, Engine::Clear}));
  state_.Undo();
  EXPECT_FALSE(state_.CanUndo());
  EXPECT_FALSE(state_.HasChanges());
}

TEST_F(HistoryTest, ALoadedPictureIsNoStepAndSurvivesUndo) {
  auto& surface = AddSurface();
  auto& painter = AddPainter<SpherePainter>();
  surface.Load(Square(100, Blue)->GetTexture()->Read());
  EXPECT_FALSE(state_.CanUndo());
  EXPECT_FALSE(state_.HasChanges());
  const Image loaded = Pixels(surface);
  EXPECT_EQ(At(loaded, 199, 199), Blue) << "stretched";
  Stroke(painter, {}, {});
  surface.ExecuteCommands();
  EXPECT_TRUE(state_.HasChanges());
  state_.Undo();
  EXPECT_EQ(Pixels(surface), loaded);
  EXPECT_FALSE(state_.HasChanges());
}

TEST_F(HistoryTest, PixelsAreReadAsTheyWereDrawnAlsoWhileTheyAreShown) {
  for (int i = 0; i < 3; ++i) AddSurface({}, 1024).SetSize(320, 240);
  PaintableTexture& surface = *state_.Surfaces().back();
  const Image colors[] = {Square(2, Red)->GetTexture()->Read(), Square(2, Blue)->GetTexture()->Read()};
  for (int i = 0; i < 60; ++i) {
    surface.Load(colors[i % 2]);
    FrameLoop::Current().Step(1.0 / 60);
    ASSERT_EQ(At(surface.ReadableCopy()->Read(), 319, 239), i % 2 ? Blue : Red) << i;
  }
}

TEST_F(HistoryTest, ChangesCountFromTheLastSaveOrClear) {
  auto& surface = AddSurface();
  auto& painter = AddPainter<SpherePainter>();
  Stroke(painter, {}, {});
  surface.ExecuteCommands();
  state_.MarkSaved();
  EXPECT_FALSE(state_.HasChanges());
  state_.Undo();
  EXPECT_TRUE(state_.HasChanges()) << "differs from the saved picture";
  Stroke(painter, {}, {});
  state_.ClearAll();
  EXPECT_FALSE(state_.HasChanges());
  EXPECT_FALSE(state_.CanUndo());
}

TEST_F(HistoryTest, LimitsDropTheOldestStepsButNoChange) {
  auto& surface = AddSurface();
  auto& painter = AddPainter<SpherePainter>();
  const auto steps = [&] {
    for (int i = 0; i < 5; ++i) {
      Stroke(painter, {0, float(i) * 0.1f}, {});
      surface.ExecuteCommands();
    }
    int count = 0;
    for (; state_.CanUndo(); ++count) state_.Undo();
    return count;
  };
  surface.undoLimit = 3;
  EXPECT_EQ(steps(), 3);
  EXPECT_TRUE(state_.HasChanges());
  surface.undoLimit = 0;
  state_.byteLimit = 2 * 200 * 200 * 4;
  EXPECT_EQ(steps(), 2);
  state_.byteLimit = 1;
  EXPECT_EQ(steps(), 1) << "never the newest";
}

TEST_F(HistoryTest, OneSurfacesHistoryGoesAloneAndWithIt) {
  auto& left = AddSurface({-1, 0});
  auto& right = AddSurface({1, 0});
  auto& painter = AddPainter<SpherePainter>();
  Stroke(painter, {-1, 0}, {1, 0});
  const Image painted = Pixels(left);
  state_.ExecuteCommands();
  state_.ClearStates(left);
  state_.Undo();
  EXPECT_EQ(Pixels(left), painted);
  EXPECT_FALSE(right.HasChanges());
  Stroke(painter, {-1, 0.6f}, {-1, 0.6f});
  left.ExecuteCommands();
  EXPECT_TRUE(state_.CanUndo());
  left.Object().DestroyNow();
  EXPECT_FALSE(state_.CanUndo());
}

}  // namespace
}  // namespace Engine
