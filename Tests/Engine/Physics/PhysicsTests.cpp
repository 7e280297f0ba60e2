#include <gtest/gtest.h>

#include <array>
#include <string>

#include "Core/Run.h"
#include "Physics/Physics.h"
#include "Scene/Scenes.h"

namespace Engine {
namespace {

class PhysicsTest : public testing::Test {
 protected:
  SceneObject& Add(Vec2 position, float z = 0) {
    SceneObject& object = Scenes::Current().Persistent().AddChild("Thing");
    object.Place().SetPosition(Vec3(position, z));
    return object;
  }
  std::size_t CountAt(Vec2 point) { return Physics::Current().At(point, found_); }

  Engine::Run run_;
  std::array<Collider*, 8> found_{};
};

// Rows from the top, '#' is solid.
Outline Trace(const std::vector<std::string>& rows) {
  const int height = int(rows.size()), width = int(rows[0].size());
  std::vector<std::uint8_t> alpha;
  for (int y = height - 1; y >= 0; --y)
    for (const char c : rows[std::size_t(y)]) alpha.push_back(c == '#' ? 255 : 0);
  return TraceOutline({width, height, alpha.data()}, 127, 0.5f);
}

TEST(OutlineTest, FollowsShapesWithHolesAndTouchingCorners) {
  const std::vector<std::string> rows{"########..", "########..", "##....##..", "##....##..",
                                      "########..", "########..", "........##", "........##"};
  const Outline outline = Trace(rows);
  ASSERT_EQ(outline.rings.size(), 3u);
  for (int y = 0; y < 8; ++y)
    for (int x = 0; x < 10; ++x)
      EXPECT_EQ(outline.Contains({float(x) + 0.5f, float(y) + 0.5f}),
                rows[std::size_t(7 - y)][std::size_t(x)] == '#')
          << x << " " << y;
  EXPECT_FLOAT_EQ(outline.DistanceToEdge({4, 4}), 0.0f);
  EXPECT_FLOAT_EQ(outline.DistanceToEdge({4, 5}), 1.0f);
}

TEST(OutlineTest, ARoundPictureNeedsFewCorners) {
  constexpr int Size = 512;
  std::vector<std::uint8_t> pixels(Size * Size * 4);
  const auto isInside = [](Vec2 p) { return Distance(p, {256, 256}) < 200; };
  for (int i = 0; i < Size * Size; ++i)
    pixels[std::size_t(i) * 4 + 3] = isInside({float(i % Size) + 0.5f, float(i / Size) + 0.5f}) ? 255 : 0;
  const Outline outline = TraceOutline({Size, Size, pixels.data() + 3, 4});
  ASSERT_EQ(outline.rings.size(), 1u);
  EXPECT_LT(outline.rings[0].size(), 60u);
  EXPECT_TRUE(outline.Contains({256, 450}));
  EXPECT_FALSE(outline.Contains({256, 460}));
}

TEST_F(PhysicsTest, ShapesFollowTheirObjects) {
  SceneObject& dot = Add({2, 3});
  CircleCollider& circle = dot.AddComponent<CircleCollider>();
  circle.SetOffset({1, 0});
  dot.Place().SetLocalScale({2, -3});  // the circle grows by the larger one
  EXPECT_TRUE(circle.Contains({4, 4.4f}));
  EXPECT_FALSE(circle.Contains({4, 4.6f}));
  EXPECT_TRUE(circle.Touches({4, 5.4f}, 1));
  circle.SetRadius(1);
  EXPECT_TRUE(circle.Contains({4, 5.9f}));
  dot.Place().SetLocalScale(0);
  EXPECT_FALSE(circle.Contains({2, 3}));

  SceneObject& tile = Add({10, 0});
  BoxCollider& box = tile.AddComponent<BoxCollider>();
  tile.Place().SetLocalRotation(45);
  EXPECT_TRUE(box.Contains({10.7f, 0}));
  EXPECT_FALSE(box.Contains({10.4f, 0.4f}));
}

TEST_F(PhysicsTest, QueriesSeeEveryChangeAtOnceInOrderOfCreation) {
  SceneObject& first = Add({0, 0});
  SceneObject& second = Add({0, 0}, -1);
  BoxCollider& a = first.AddComponent<BoxCollider>();
  BoxCollider& b = second.AddComponent<BoxCollider>();
  ASSERT_EQ(CountAt({0, 0}), 2u);
  EXPECT_EQ(found_[0], &a);
  EXPECT_EQ(found_[1], &b);
  EXPECT_EQ(Physics::Current().SeenAt({0, 0}), &b);

  a.SetEnabled(false);
  EXPECT_EQ(Physics::Current().FirstAt({0, 0}), &b);
  a.SetEnabled(true);
  EXPECT_EQ(Physics::Current().FirstAt({0, 0}), &a);
  first.Place().SetPosition(Vec2{5, 5});
  EXPECT_EQ(CountAt({0, 0}), 1u);
  second.SetLayer(Layer::IgnoreRaycast);
  EXPECT_EQ(CountAt({0, 0}), 0u);
  a.isOnlyForCameraRays = true;
  EXPECT_EQ(CountAt({5, 5}), 0u);
  EXPECT_EQ(Physics::Current().SeenAt({5, 5}), &a);
  first.Destroy();
  EXPECT_EQ(Physics::Current().SeenAt({5, 5}), nullptr);
}

}  // namespace
}  // namespace Engine
