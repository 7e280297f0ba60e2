#include <cstdlib>
#include <new>

#include "Engine/Painting/PaintingTest.h"
#include "Input/ScriptedFinger.h"
#include "Painting/ChannelCounter.h"
#include "Painting/HitScreen.h"

namespace {
std::size_t allocations = 0;
}

#if !__has_feature(address_sanitizer)  // which has its own operators
void* operator new(std::size_t size) {
  ++allocations;
  if (void* memory = std::malloc(size ? size : 1)) return memory;
  throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }
#endif

namespace Engine {
namespace {

class FingerTest : public PaintingTest {
 protected:
  FingerTest() {
    hits_ = &painter_.Object().AddComponent<HitScreen>();
    Frame();
  }

  PaintableTexture& surface_ = AddSurface({}, 300);
  SpherePainter& painter_ = AddPainter<SpherePainter>(Red, 0.1f);
  HitScreen* hits_ = nullptr;
  ScriptedFinger finger_;
};

TEST_F(FingerTest, WhatItDidThisFrameIsOnTheScreenThisFrame) {
  finger_.Press({150, 150});
  EXPECT_EQ(Pixel(Frame(), 150, 150), 0xFF0000u);
  finger_.MoveTo({250, 200});
  const Image image = Frame();
  EXPECT_EQ(Pixel(image, 250, 200), 0xFF0000u);
  EXPECT_EQ(Pixel(image, 200, 175), 0xFF0000u);
  finger_.MoveTo({250, 100});
  finger_.Lift();
  EXPECT_EQ(Pixel(Frame(), 250, 100), 0xFF0000u) << "the last move of a lifted finger counts";
  PaintingState::Current().Undo();
  EXPECT_FALSE(PaintingState::Current().CanUndo()) << "all of it was one step";
  EXPECT_EQ(Pixel(Frame(), 150, 150), 0xFFFFFFu);
}

TEST_F(FingerTest, AFastFingerDrawsBendsAndMeansSharpCorners) {
  painter_.radius = 0.03f;
  const auto onCircle = [](float degrees) {
    return Vec2{200, 150} + Vec2{std::cos(degrees * Pi / 180), std::sin(degrees * Pi / 180)} * 100;
  };
  finger_.Press(onCircle(0));
  Frame();
  for (float degrees = 40; degrees <= 360; degrees += 40) {
    finger_.MoveTo(onCircle(degrees));
    Frame();
  }
  const Image circle = Frame();
  for (float degrees = 60; degrees < 360; degrees += 40) {
    const Vec2 middle = onCircle(degrees);  // a straight line would be 6 pixels off
    EXPECT_EQ(Pixel(circle, int(middle.x), int(middle.y)), 0xFF0000u) << degrees;
  }
  finger_.Lift();
  Frame();
  surface_.Clear();
  finger_.Press({100, 100});
  Frame();
  for (const Vec2 corner : {Vec2{200, 100}, {200, 200}, {100, 200}}) {
    finger_.MoveTo(corner);
    Frame();
  }
  const Image square = Frame();
  EXPECT_EQ(Pixel(square, 150, 100), 0xFF0000u);
  EXPECT_EQ(Pixel(square, 200, 150), 0xFF0000u);
  EXPECT_EQ(Pixel(square, 150, 200), 0xFF0000u);
}

TEST_F(FingerTest, ComesByAllPlacesOfAFrame) {
  painter_.radius = 0.03f;
  finger_.Press({100, 100});
  Frame();
  for (const Vec2 place : {Vec2{200, 100}, {200, 200}, {100, 200}}) finger_.MoveTo(place);
  const Image image = Frame();
  for (const Vec2 place : {Vec2{150, 100}, {200, 150}, {150, 200}})
    EXPECT_EQ(Pixel(image, int(place.x), int(place.y)), 0xFF0000u) << place.x << " " << place.y;
  EXPECT_EQ(Pixel(image, 100, 150), 0xFFFFFFu);
}

TEST_F(FingerTest, TheNewestPaintsAndAnInterruptedOneStops) {
  ScriptedFinger second(1);
  finger_.Press({100, 100});
  Frame();
  second.Press({100, 250});
  Frame();
  finger_.MoveTo({300, 100});
  second.MoveTo({300, 250});
  Image image = Frame();
  EXPECT_EQ(Pixel(image, 200, 100), 0xFFFFFFu);
  EXPECT_EQ(Pixel(image, 200, 250), 0xFF0000u);
  PaintingInput::Current().InterruptInput();
  second.MoveTo({300, 50});
  EXPECT_EQ(Pixel(Frame(), 300, 150), 0xFFFFFFu);
}

TEST_F(FingerTest, APalmPaintsNothingWhereAGameSaysWhoDoes) {
  ScriptedFinger palm(1);
  FrameLoop::Current().At(Phase::Ticks).Add({*hits_, [] { PaintingInput::Current().Lead(0); }});
  finger_.Press({100, 100});
  Frame();
  palm.Press({100, 250});
  finger_.MoveTo({200, 100});
  Frame();
  finger_.MoveTo({300, 100});
  palm.MoveTo({300, 250});
  const Image image = Frame();
  EXPECT_EQ(Pixel(image, 250, 100), 0xFF0000u);
  EXPECT_EQ(Pixel(image, 100, 250), 0xFFFFFFu);
  EXPECT_EQ(Pixel(image, 200, 250), 0xFFFFFFu);
}

TEST_F(FingerTest, PaintsNothingWhenSwitchedOffAtItsPress) {
  hits_->fingerDown.Add({*hits_, [this] { hits_->SetEnabled(false); }});
  hits_->fingerUp.Add({*hits_, [this] { hits_->SetEnabled(false); }});
  finger_.Press({100, 100});
  EXPECT_EQ(Pixel(Frame(), 100, 100), 0xFFFFFFu);
  EXPECT_FALSE(PaintingState::Current().CanUndo());
}

TEST_F(FingerTest, ItsFrequencyDecidesWhatIsHit) {
  hits_->frequency = HitFrequency::EveryInterval;
  hits_->interval = 60;
  hits_->connector.connectHits = false;
  finger_.Press({100, 100});
  Frame();
  finger_.MoveTo({230, 100});
  const Image image = Frame();
  for (const auto& [x, color] :
       {std::pair{100, 0xFF0000u}, {130, 0xFFFFFFu}, {160, 0xFF0000u}, {220, 0xFF0000u}})
    EXPECT_EQ(Pixel(image, x, 100), color) << x;
}

TEST_F(FingerTest, HitsAllocateNothing) {
  painter_.modifiers.Add(std::make_shared<RandomScale>());
  painter_.tileTexture = Square(4)->GetTexture();
  const auto paint = [&](float y) {
    PaintLineHit hit;
    hit.clip = true;
    hit.position = {-1, y};
    hit.endPosition = {1, y};
    painter_.HandleHitLine(hit);
  };
  paint(0);
  Frame();
  const std::size_t before = allocations;
  paint(0.5f);
  EXPECT_EQ(allocations, before);
}

TEST_F(FingerTest, PaintOfABrushThatIsSwitchedOffStays) {
  painter_.HandleHitPoint({});
  surface_.AddCommand({.position = {1, 0}, .color = Blue});
  surface_.SetEnabled(false);
  EXPECT_FALSE(surface_.TakesPaint());
  const Image image = Frame();
  EXPECT_EQ(Pixel(image, 200, 150), 0xFF0000u);
  EXPECT_EQ(Pixel(image, 300, 150), 0x0000FFu);
}

TEST_F(FingerTest, CountersKnowHowMuchIsCovered) {
  auto& counter = surface_.Object().AddComponent<ChannelCounter>();
  EXPECT_EQ(counter.CountA(), 0);
  EXPECT_EQ(counter.Total(), 300 * 300);
  painter_.radius = 1;
  painter_.HandleHitPoint({});
  Frame();
  Frame();
  const float expected = Pi * 100 * 100;
  EXPECT_NEAR(counter.CountA(), expected, expected * 0.01f) << "late by a frame";
  counter.isSynchronous = true;
  painter_.blend = PaintBlend::Replace;
  painter_.color = Engine::Clear;
  painter_.HandleHitPoint({});
  EXPECT_EQ(counter.CountA(), 0) << "exact at once";
  painter_.blend = PaintBlend::Normal;
  painter_.color = Red;
  painter_.radius = 9;
  painter_.HandleHitPoint({});
  EXPECT_EQ(counter.RatioA(), 1);
}

}  // namespace
}  // namespace Engine
