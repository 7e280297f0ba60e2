#include <gtest/gtest.h>

#include "App/Tools/Shine/ShineToolDataProvider.h"
#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Graphics/Window.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"

namespace App::Tools {
namespace {

constexpr Color Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1};

TEST(PaletteUtilsTests, LaysTheHigherColorOverTheLower) {
  using PaletteUtils::GetBlendedColor;
  EXPECT_EQ(GetBlendedColor(Blue, Red), Red);
  EXPECT_EQ(GetBlendedColor(Black, White.WithAlpha(0.5f)), (Color{0.5f, 0.5f, 0.5f, 1}));
  EXPECT_EQ(GetBlendedColor(Clear, Red.WithAlpha(0.5f)), (Color{0.5f, 0, 0, 0.5f}))
      << "darkened by its alpha";
}

class ShineTests : public testing::Test {
 protected:
  TempFolder folder_;
  Engine::Run run_;
  ShineToolAssetsConfigurationProvider assets_{{}, {"Tools/ShineLayer1"}, {{{7}, Red, {Red, Green}, 40}}};
  SceneTransition::ProjectSceneTransitionSettings transitions_;
  SceneObject root_{"Screens"};
  SceneTransition::LoadingScreenLoader loader_{root_};
  SceneTransition::SceneTransitionService transition_{transitions_, loader_, nullptr};
  ShineToolDataProvider shines_{assets_, transition_};

  ShineTests() {
    WindowSettings::Current().headless = true;
    Folders::Current().Use(folder_ / "files", folder_ / "cache");
  }
  static void Finish(const Task<>& task) {
    while (!task.IsFinished()) {
      Background::Current().Finish();
      FrameLoop::Current().Step(0.01);
    }
    task.Result();
  }
};

TEST_F(ShineTests, AreStoredOnceAndMadeAgainWhenDamaged) {
  const Path file = folder_ / "files" / "shineTexture7";
  Finish(shines_.InitializeAsync());
  const Image image = DecodeImage(Files::Read(file));
  EXPECT_EQ(image.channels, 3);
  EXPECT_FALSE(shines_.TryGetShineColorIcon(7)) << "only stored so far";

  Files::WriteText(file, "cut off");
  Finish(shines_.PrepareShinesAsync());
  EXPECT_EQ(shines_.TryGetShineColorIcon(7)->GetTexture()->Width(), image.width);
  EXPECT_EQ(DecodeImage(Files::Read(file)), image);
  shines_.HandleDispose();
  EXPECT_FALSE(shines_.TryGetShineColorIcon(7));
}

}  // namespace
}  // namespace App::Tools
