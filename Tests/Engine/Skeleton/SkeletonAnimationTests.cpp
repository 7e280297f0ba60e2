#include <gtest/gtest.h>

#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Engine/Skeleton/Characters.h"
#include "Graphics/Camera.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "Skeleton/SkeletonAnimation.h"
#include "Skeleton/SkeletonSeparator.h"

namespace Engine::Tests {
namespace {

// The page is red where the body's picture lies and blue where the hat's does.
Shared<Texture> MakePage(const std::string&) {
  Image image(200, 100);
  for (int y = 0; y < 100; ++y)
    for (int x = 0; x < 200; ++x) {
      auto* pixel = &image.bytes[std::size_t(y * 200 + x) * 4];
      pixel[x < 80 ? 0 : 2] = pixel[3] = 255;
    }
  return MakeShared<Texture>(image);
}

class SkeletonAnimationTests : public testing::Test, public Tracked {
 public:
  SkeletonAnimationTests() {
    WindowSettings::Current().headless = true;
    auto& root = Scenes::Current().Persistent();
    camera = root.AddChild("Camera").AddComponent<Camera>();
    camera->size = 1;
    camera->clearColor = Clear;
    animation = root.AddChild("Character").AddComponent<SkeletonAnimation>();
    animation->SetAsset(MakeShared<SkeletonAsset>("Small", SmallSkeleton, SmallAtlas, MakePage));
  }
  // What a camera sees there now, as 0xRRGGBBAA.
  std::uint32_t ColorAt(Vec2 world) {
    RenderTarget target(200, 200);
    camera->RenderInto(target);
    const auto pixel =
        target.GetTexture()->Read(int(world.x * 100) + 100, int(world.y * 100) + 100, 1, 1).bytes;
    return std::uint32_t(pixel[0]) << 24 | std::uint32_t(pixel[1]) << 16 | std::uint32_t(pixel[2]) << 8 |
           pixel[3];
  }
  void CountPose() { ++poses; }

  Engine::Run run;
  Ref<Camera> camera;
  Ref<SkeletonAnimation> animation;
  int poses = 0;
};

constexpr std::uint32_t Red = 0xff0000ff, Blue = 0x0000ffff, Nothing = 0;

TEST_F(SkeletonAnimationTests, ACharacterShowsAtOnceWhatIsSet) {
  EXPECT_EQ(Red, ColorAt({0.1f, 0.05f}));
  EXPECT_EQ(Nothing, ColorAt({0.1f, 0.15f}));
  animation->GetSkeleton().SetAttachment("body", "");
  EXPECT_EQ(Nothing, ColorAt({0.1f, 0.05f}));
  animation->GetSkeleton().SetAttachment("body", "other");
  EXPECT_EQ(Blue, ColorAt({0.1f, 0.02f}));
  animation->Place().SetPosition(Vec2{-0.5f, 0.5f});
  EXPECT_EQ(Blue, ColorAt({-0.4f, 0.52f}));
  animation->GetSkeleton().color.a = 0;
  EXPECT_EQ(Nothing, ColorAt({-0.4f, 0.52f}));
}

TEST_F(SkeletonAnimationTests, AnotherPageTextureChangesTheCharacter) {
  Image green(1, 1);
  green.bytes = {0, 255, 0, 255};
  animation->Asset()->PrimaryMaterial()->SetTexture(MakeShared<Texture>(green));
  EXPECT_EQ(0x00ff00ffu, ColorAt({0.1f, 0.05f}));
}

TEST_F(SkeletonAnimationTests, ItMovesWithTheFramesWhileItIsActive) {
  animation->updateComplete.Add(*this, &SkeletonAnimationTests::CountPose);
  animation->State().SetAnimation(0, "turn", true);
  FrameLoop::Current().Step(0.25);
  EXPECT_EQ(1, poses);
  EXPECT_FLOAT_EQ(0.25f, animation->State().Current(0)->AnimationTime());
  animation->Object().SetActive(false);
  FrameLoop::Current().Step(0.25);
  EXPECT_EQ(1, poses);
  animation->Object().SetActive(true);
  animation->timeScale = 2;
  FrameLoop::Current().Step(0.25);
  EXPECT_FLOAT_EQ(0.75f, animation->State().Current(0)->AnimationTime());
}

TEST_F(SkeletonAnimationTests, PartsHavePlacesOrdersAndMaterialsOfTheirOwn) {
  auto& separator = animation->Object().AddComponent<SkeletonSeparator>();
  separator.AddSeparatorSlot("hat");
  animation->GetSkeleton().SetAttachment("hat", "");
  auto& body = separator.AddPart(2);
  auto& rest = separator.AddPart(2, "hat");
  EXPECT_EQ("hat", rest.Name());
  EXPECT_EQ(body.SortingOrder() + 2, rest.SortingOrder());
  EXPECT_FALSE(animation->GetRenderer().IsEnabled());

  EXPECT_EQ(Red, ColorAt({0.1f, 0.05f}));
  body.Place().SetLocalPosition(Vec2{0, 0.5f});
  EXPECT_EQ(Nothing, ColorAt({0.1f, 0.05f}));
  EXPECT_EQ(Red, ColorAt({0.1f, 0.55f}));
  body.material = animation->Asset()->PrimaryMaterial()->Copy();
  body.material->SetColor({0, 0, 0, 1});
  EXPECT_EQ(0x000000ffu, ColorAt({0.1f, 0.55f}));

  separator.Clear();
  EXPECT_EQ(Red, ColorAt({0.1f, 0.05f}));
}

}  // namespace
}  // namespace Engine::Tests
