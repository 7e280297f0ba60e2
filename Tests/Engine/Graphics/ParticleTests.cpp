#include "Core/Time.h"
#include "Engine/Graphics/Picture.h"
#include "Graphics/Camera.h"
#include "Graphics/ParticleSystem.h"
#include "Graphics/TrailRenderer.h"

namespace Engine {
namespace {

class ParticleTest : public PictureTest {
 protected:
  Particles particles_;
};

TEST_F(ParticleTest, EmitsByTimeByWayAndInBursts) {
  struct Case {
    const char* name;
    float rate, ratePerUnit;
    std::vector<ParticleSettings::Burst> bursts;
    std::size_t expected;
  };
  const Case cases[] = {{"time", 20, 0, {}, 20},
                        {"way", 0, 5, {}, 10},
                        {"bursts", 0, 0, {{0, 3, 3}, {0.5f, 4, 4}}, 7},
                        {"a burst after the end", 0, 0, {{1.5f, 3, 3}}, 0}};
  for (const Case& wanted : cases) {
    particles_.Clear();
    particles_.settings.loops = false;
    particles_.settings.lifetime = 100;
    particles_.settings.rate = wanted.rate;
    particles_.settings.ratePerUnit = wanted.ratePerUnit;
    particles_.settings.bursts = wanted.bursts;
    particles_.Play();
    for (int i = 0; i <= 64; ++i) particles_.Step(1.0f / 64, {1, 0, 0, 1, float(std::min(i, 32)) / 16, 0});
    EXPECT_EQ(particles_.Count(), wanted.expected) << wanted.name;
    EXPECT_FALSE(particles_.IsEmitting()) << wanted.name;
  }
}

TEST_F(ParticleTest, StoppedOnesLiveOnAndWorldOnesStayBehind) {
  particles_.settings.inWorld = true;
  particles_.settings.speed = 0;
  particles_.settings.lifetime = 1;
  particles_.settings.size = 1;
  particles_.Play();
  particles_.Step(0.5f, {});
  particles_.Stop();
  const Affine away{1, 0, 0, 1, 50, 0};
  particles_.Step(0.4f, away);
  EXPECT_GT(particles_.Count(), 0u);
  EXPECT_LT(particles_.Bounds(away).Max().x, 2);
  particles_.Step(0.7f, away);
  EXPECT_FALSE(particles_.IsAlive());
  particles_.Play();
  particles_.Step(0.5f, {});
  particles_.Step(0.4f, away);
  EXPECT_LT(particles_.Bounds(away).Min().x, 2) << "all are drawn while one of them is in sight";
  EXPECT_GT(particles_.Bounds(away).Max().x, 48);
}

TEST_F(ParticleTest, LeaveTheEdgeOfAPictureAndFollowTrails) {
  Screen::Current().Set(640, 480);
  Add("Camera", [](SceneObject& object) { object.AddComponent<Camera>().size = 2.4f; });
  SceneObject& stars = Add("Stars", [](SceneObject& object) {
    object.Place().SetLocalPosition(Vec2{-1.5f, 0});
    auto& settings = object.AddComponent<ParticleSystem>().particles.settings;
    settings.shape = FromSpriteEdges(*Square(150));
    settings.rate = 300;
    settings.size = {0.03f, 0.1f};
    settings.speed = {0.2f, 0.5f};
    settings.startColor = Color::Hex(0xFF3070);
    settings.startColorTo = Color::Hex(0xFFE040);
    settings.sizeOverLife = Curve::Line(1, 0);
    settings.spin = 180;
  });
  SceneObject& pen = Add("Pen", [](SceneObject& object) {
    auto& trail = object.AddComponent<TrailRenderer>();
    trail.lifetime = 2;
    trail.colorAlong = Gradient({{0, Color::Hex(0x40A0FF)}, {1, Color::Hex(0x40FFA0)}}, {{0, 1}, {1, 0}});
    trail.widthAlong = Curve::Line(1, 0.2f);
  });
  for (int i = 0; i < 60; ++i) {
    pen.Place().SetLocalPosition(Vec2{1.2f, 0} + Vec2{1.1f, 0}.Rotated(float(i) * 5));
    FrameLoop::Current().Step(1.0 / 60);
  }
  const Image image = Frame();
  EXPECT_EQ(Pixel(image, 170, 240), 0u) << "none inside of the picture";
  stars.SetActive(false);
  stars.SetActive(true);
  EXPECT_EQ(stars.Get<ParticleSystem>().particles.Count(), 0u) << "it begins anew";
}

}  // namespace
}  // namespace Engine
