#include "App/PaintingScreen/PageFlip/PageFlipAnimator.h"
#include "Engine/UI/Screenful.h"
#include "Storage/Folders.h"
#include "Storage/Json.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"

namespace App::PaintingScreen {
namespace {

constexpr const char* RecordKey = "PageFlipAnimationKeyFrames";
constexpr std::uint32_t Red = 0xFF0000;

struct OutlivesTheRun {
  TempFolder folder;
};

class PageFlipTest : OutlivesTheRun, public UI::UITest {
 protected:
  PageFlipTest() { Folders::Current().Use(folder.Path() / "files", folder.Path() / "cache"); }
  PageFlipAnimator& Add() {
    PageFlipAnimator* animator = nullptr;
    Scenes::Current().Persistent().AddChild("Game",
                                            [&](SceneObject& game) { animator = &AddPageFlip(game); });
    Step(3);
    return *animator;
  }
  static Shared<Sprite> RedPage() {
    const auto target = MakeShared<RenderTarget>(4, 4);
    target->Clear({1, 0, 0, 1});
    return MakeShared<Sprite>(target->GetTexture());
  }
};

TEST_F(PageFlipTest, ThePageGoesFromTheRightToTheLeft) {
  PageFlipAnimator& animator = Add();
  animator.SetProgressSnapshot(RedPage());
  const Task<> turned = animator.ClearProgressAsync();
  Step(2);
  EXPECT_EQ(PixelAt({1000, 500}), Red);
  Step(24);
  Keep("PageFlip");
  EXPECT_EQ(PixelAt({60, 600}), Red);
  EXPECT_NE(PixelAt({1200, 100}), Red);
  EXPECT_FALSE(turned.IsFinished());
  Step(40);
  EXPECT_TRUE(turned.IsFinished());
  EXPECT_NE(PixelAt({60, 600}), Red);
}

TEST_F(PageFlipTest, TheFirstGameRecordsForAll) {
  Add();
  const auto record = FromJson<CachedAnimationData>(Preferences::Current().GetString(RecordKey));
  const auto& frames = record.animationFrames;
  ASSERT_EQ(frames.size(), PageFlipAnimator::AnimationFramesCount + 1);
  EXPECT_NEAR(frames.front().rightPosition.x - frames.back().rightPosition.x, 2 * 1280, 1)
      << "a page's width twice";
  for (std::size_t i = 1; i < frames.size(); ++i)
    EXPECT_LT(frames[i].rightPosition.x, frames[i - 1].rightPosition.x);
  Preferences::Current().SetString(RecordKey, "as it was");
  Add();
  EXPECT_EQ(Preferences::Current().GetString(RecordKey), "as it was");
}

}  // namespace
}  // namespace App::PaintingScreen
