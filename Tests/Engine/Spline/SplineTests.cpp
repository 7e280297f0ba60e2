#include <gmock/gmock.h>

#include "Spline/Spline.h"
#include "Spline/SplineMesh.h"

namespace Engine::Tests {
namespace {

class SplineTests : public testing::Test {
 protected:
  const Mesh& Build() {
    BuildMesh(spline, look, mesh);
    return mesh;
  }
  float AreaOf(std::size_t part) const {
    float area = 0;
    const auto& corners = mesh.parts.at(part);
    for (std::size_t i = 0; i < corners.size(); i += 3) {
      const Vec2 a = mesh.vertices[corners[i]].position;
      area +=
          (mesh.vertices[corners[i + 1]].position - a).Cross(mesh.vertices[corners[i + 2]].position - a) / 2;
    }
    return area;
  }
  Spline spline;
  SplineLook look{{{{0, 0, 1, 1}, {1, 0.5f}}, {{0, 0, 1, 1}, {1, 0.5f}}}};
  Mesh mesh;
};

TEST_F(SplineTests, ALineWithoutLengthIsFineAndDrawsNothing) {
  spline.SetPoints({{{1, 1}}, {{1, 1}}});
  EXPECT_EQ(Rect(), Build().Bounds());
}

TEST_F(SplineTests, AStraightLineIsAsThickAsItsPictureTimesTheHeight) {
  spline.SetPoints({{{0, 0}}, {{4, 0}}});
  EXPECT_EQ((Rect{0, -0.25f, 4, 0.5f}), Build().Bounds());
  EXPECT_FLOAT_EQ(2, AreaOf(0));
  spline.Change(1).height = 3;
  Build();
  EXPECT_FLOAT_EQ(4, AreaOf(0));
}

TEST_F(SplineTests, TangentsBendTheLineUnlessThePointIsACorner) {
  spline.SetPoints({{{0, 0}, TangentMode::Broken, {}, {0, 2}}, {{4, 0}, TangentMode::Broken, {0, 2}}});
  EXPECT_NEAR(1.75f, Build().Bounds().Max().y, 0.01f);
  spline.Change(0).mode = spline.Change(1).mode = TangentMode::Linear;
  EXPECT_FLOAT_EQ(0.25f, Build().Bounds().Max().y);
}

TEST_F(SplineTests, ACircleClosesWithoutAGap) {
  std::vector<SplinePoint> points;
  for (int i = 0; i < 12; ++i) points.push_back({Vec2{2, 0}.Rotated(float(i) * 30), TangentMode::Continuous});
  for (std::size_t i = 0; i < 12; ++i) {
    const auto tangents = SmoothTangents(points[i].position, points[(i + 11) % 12].position,
                                         points[(i + 1) % 12].position, 1 / 3.0f);
    points[i].leftTangent = tangents.left;
    points[i].rightTangent = tangents.right;
  }
  spline.SetPoints(points);
  spline.SetOpen(false);
  Build();
  EXPECT_NEAR(2 * Pi * 2 * 0.5f, AreaOf(0), 0.02f);
  EXPECT_NEAR(2.25f, mesh.Bounds().Max().y, 0.01f);
}

TEST_F(SplineTests, StretchesShowTheirVariant) {
  spline.SetPoints({{{0, 0}}, {{1, 0}}, {{3, 0}}});
  spline.Change(1).variant = 1;
  Build();
  EXPECT_FLOAT_EQ(0.5f, AreaOf(0));
  EXPECT_FLOAT_EQ(1, AreaOf(1));
}

TEST_F(SplineTests, TheLastRepeatIsCutToFit) {
  spline.SetPoints({{{0, 0}}, {{2.6f, 0}}});
  EXPECT_NEAR(0.6f, Build().vertices.back().uv.x, 1e-4f);
}

TEST_F(SplineTests, CapsStandOverTheEnds) {
  look.variants[0] = {{0, 0, 1, 1}, {1, 0.5f}, 0.25f, 0.25f};
  spline.SetPoints({{{0, 0}}, {{0, 2}}});
  const auto bounds = Build().Bounds();
  EXPECT_NEAR(-0.25f, bounds.y, 1e-5f);
  EXPECT_NEAR(2.25f, bounds.Max().y, 1e-5f);
  EXPECT_NEAR(1.25f, AreaOf(0), 1e-5f);
}

}  // namespace
}  // namespace Engine::Tests
