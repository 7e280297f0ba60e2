#include <gtest/gtest.h>

#include "App/Modes/StarsDrawing/DrawnPath.h"
#include "App/Modes/StarsDrawing/Game/Lines/LineSplitter.h"
#include "App/Modes/StarsDrawing/Game/Paths/PathGenerationData.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"

namespace App::StarsDrawing {
namespace {

const DrawnPath Hook{{-1, 0, 0, 0, 100, 0, 300, 0, 400, 0, 400, 100, 400, 300, 400, 400, 400, 500}};

class PathTests : public testing::Test {
 protected:
  PathTests() { WindowSettings::Current().headless = true; }

  PathGenerationData Generate(const DrawnPath& path, float spacing) {
    return GeneratePathData(SkeletonPath(Draw(path), "path-1"), spacing);
  }

  Engine::Run run_;
};

TEST_F(PathTests, LiesEvenlyAndMeetsEachCorner) {
  const PathGenerationData line = Generate(Straight, 1);
  ASSERT_EQ(11u, line.points.size());
  for (std::size_t i = 0; i < line.points.size(); ++i) EXPECT_NEAR(float(i), line.points[i].x, 0.02f);
  EXPECT_EQ(10u, line.pointMetadata.size());
  EXPECT_EQ(TangentMode::Linear, line.tangentModes.front());
  EXPECT_EQ(TangentMode::Continuous, line.tangentModes[5]);
  EXPECT_EQ(TangentMode::Linear, line.tangentModes.back());

  const PathGenerationData hook = Generate(Hook, 1.5f);
  ASSERT_EQ(7u, hook.points.size());
  EXPECT_EQ(TangentMode::Linear, hook.tangentModes[3]);
  EXPECT_NEAR(4, hook.points[3].x, 0.01f);
  EXPECT_NEAR(0, hook.points[3].y, 0.01f);
}

TEST_F(PathTests, AClosedOneHasAStarMoreThanGapsAndNoPointTwice) {
  const DrawnPath circle{{200,  -110, 200,  0, 200,  110,  110,  200,  0, 200,  -110, 200,
                          -200, 110,  -200, 0, -200, -110, -110, -200, 0, -200, 110,  -200},
                         true};
  const PathGenerationData ring = Generate(circle, 0.5f);
  EXPECT_TRUE(ring.isLooped);
  EXPECT_EQ(25u, ring.points.size());
  EXPECT_EQ(ring.points.size(), ring.pointMetadata.size());
  EXPECT_GT(Distance(ring.points.front(), ring.points.back()), 0.4f);
  for (const TangentMode mode : ring.tangentModes) EXPECT_EQ(TangentMode::Continuous, mode);
}

TEST(LineSplitterTests, CutsAtCorners) {
  const auto split = [](const std::string& line, bool isLooped) {
    std::vector<TangentMode> modes;
    for (const char point : line)
      modes.push_back(point == '^' ? TangentMode::Linear : TangentMode::Continuous);
    return SplitByLinearTangents(modes, isLooped);
  };
  using Pieces = std::vector<std::vector<int>>;
  EXPECT_EQ((Pieces{{0, 1, 2}, {2, 3, 4}}), split("--^--", false));
  EXPECT_EQ((Pieces{{0, 1, 2}}), split("--^", false));
  EXPECT_EQ((Pieces{{0, 1, 2}, {2, 3, 4}, {4, 5, 0}}), split("--^-^-", true));
  EXPECT_EQ((Pieces{{3, 4, 5, 0, 1, 2, 3}}), split("---^--", true));
  EXPECT_EQ((Pieces{{0, 1, 2, 0}}), split("---", true));
  EXPECT_EQ(Pieces{}, split("-", false));
}

}  // namespace
}  // namespace App::StarsDrawing
