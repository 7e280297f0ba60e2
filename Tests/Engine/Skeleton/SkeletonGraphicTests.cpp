#include <gtest/gtest.h>

#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Engine/Skeleton/Characters.h"
#include "Graphics/FrameRenderer.h"
#include "Graphics/Screen.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "Skeleton/SkeletonGraphic.h"
#include "UI/UI.h"

namespace Engine::Tests {
namespace {

// A body of 40 x 20 pixels is 40 x 20 units of the canvas, which is as large as the screen here.
TEST(SkeletonGraphicTests, ACharacterOfTheInterfaceMovesAndFadesWithItsGroup) {
  Engine::Run run;
  WindowSettings::Current().headless = true;
  Screen::Current().Set(1080, 1080);
  auto& canvas = UI::AddCanvas(Scenes::Current().Persistent(), "Canvas");
  auto& group = UI::AddGroup(canvas, "Group");
  auto& character = UI::Add<UI::SkeletonGraphic>(group, "Character").At(100, 0);
  const auto loadPage = [](const std::string&) { return CommonGraphics::Current().white; };
  character.SetAsset(MakeShared<SkeletonAsset>("Small", SmallSkeleton, SmallAtlas, loadPage));
  character.State().SetAnimation(0, "hold", true);

  const auto brightnessAt = [](int x, int y) {
    FrameLoop::Current().Step(0.1);
    return int(FrameRenderer::Current().ReadFrame().Row(y)[x * 4]);
  };
  EXPECT_EQ(255, brightnessAt(540 + 100 + 18, 540 + 8));
  EXPECT_EQ(0, brightnessAt(540 + 100 + 22, 540 + 8));
  EXPECT_NEAR(0.2f, character.State().Current(0)->AnimationTime(), 1e-5f);
  group.alpha = 0.5f;
  EXPECT_NEAR(128, brightnessAt(540 + 100 + 18, 540 + 8), 1);
}

}  // namespace
}  // namespace Engine::Tests
