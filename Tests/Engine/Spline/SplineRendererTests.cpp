#include <gtest/gtest.h>

#include "Core/Run.h"
#include "Graphics/Camera.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "Spline/SplineRenderer.h"

namespace Engine::Tests {
namespace {

Shared<Sprite> MakeSprite(std::initializer_list<std::uint8_t> color) {
  Image image(1, 1);
  image.bytes = color;
  return MakeShared<Sprite>(MakeShared<Texture>(image), SpriteOptions{.pixelsPerUnit = 5});
}

class SplineRendererTests : public testing::Test {
 protected:
  SplineRendererTests() {
    WindowSettings::Current().headless = true;
    auto& root = Scenes::Current().Persistent();
    camera = root.AddChild("Camera").AddComponent<Camera>();
    camera->size = 1;
    camera->clearColor = Clear;
    line = root.AddChild("Line").AddComponent<SplineRenderer>();
    line->SetProfile({MakeSprite({255, 0, 0, 255}), MakeSprite({0, 0, 255, 255})});
    line->spline.SetPoints({{{-0.8f, 0}}, {{0, 0}}, {{0.8f, 0}}});
  }
  std::uint32_t ColorAt(Vec2 world) {
    RenderTarget target(200, 200);
    camera->RenderInto(target);
    const auto pixel =
        target.GetTexture()->Read(int(world.x * 100) + 100, int(world.y * 100) + 100, 1, 1).bytes;
    return std::uint32_t(pixel[0]) << 24 | std::uint32_t(pixel[1]) << 16 | std::uint32_t(pixel[2]) << 8 |
           pixel[3];
  }

  Engine::Run run;
  Ref<Camera> camera;
  Ref<SplineRenderer> line;
};

TEST_F(SplineRendererTests, ChangesOfTheLineShowAtOnce) {
  EXPECT_EQ(0xff0000ffu, ColorAt({0.4f, 0.05f}));
  line->spline.Change(1).variant = 1;
  EXPECT_EQ(0x0000ffffu, ColorAt({0.4f, 0.05f}));
  EXPECT_EQ(0xff0000ffu, ColorAt({-0.4f, 0.05f}));
  line->Place().SetLocalPosition(Vec2{0, 0.5f});
  EXPECT_EQ(0u, ColorAt({-0.4f, 0.05f}));
  EXPECT_FLOAT_EQ(0.5f, line->Bounds().Center().y);
}

TEST_F(SplineRendererTests, HasTheColoursOfItsMaterialAndItsOwn) {
  line->material = MakeShared<Material>();
  line->material->SetColor(Black);
  EXPECT_EQ(0x000000ffu, ColorAt({0.4f, 0.05f}));
  line->material = nullptr;
  line->color = {1, 1, 1, 0.5f};
  EXPECT_NEAR(128, int(ColorAt({0.4f, 0.05f}) & 255), 1);
}

}  // namespace
}  // namespace Engine::Tests
