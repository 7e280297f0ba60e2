#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Graphics/Window.h"
#include "Storage/Files.h"
#include "ToolsTest.h"

namespace App::Tools {
namespace {

constexpr Color Green{0, 1, 0, 1};

TEST(PaletteUtilsTests, LaysTheHigherColorOverTheLower) {
  using PaletteUtils::GetBlendedColor;
  EXPECT_EQ(GetBlendedColor(Blue, Red), Red);
  EXPECT_EQ(GetBlendedColor(Black, White.WithAlpha(0.5f)), (Color{0.5f, 0.5f, 0.5f, 1}));
  EXPECT_EQ(GetBlendedColor(Clear, Red.WithAlpha(0.5f)), (Color{0.5f, 0, 0, 0.5f}))
      << "darkened by its alpha";
}

class ShineTests : public ToolsTest {
 protected:
  ShineTests() {
    WindowSettings::Current().headless = true;
    assets_.layers = {"Tools/ShineLayer1"};
    assets_.items = {{.id = 7, .shineColors = {Red, Green}}};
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
  shines_.Unload();
  EXPECT_FALSE(shines_.TryGetShineColorIcon(7));
}

}  // namespace
}  // namespace App::Tools
