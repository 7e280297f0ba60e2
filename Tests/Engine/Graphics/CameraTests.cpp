#include "Engine/Graphics/Picture.h"
#include "Graphics/Camera.h"
#include "Graphics/SpriteMask.h"
#include "Graphics/SpriteRenderer.h"

namespace Engine {
namespace {

constexpr std::uint32_t Red = 0xFF0000, Green = 0x00FF00, Blue = 0x0000FF;

class CameraTest : public PictureTest {
 protected:
  CameraTest() {
    Add("Camera", [this](SceneObject& object) {
      camera_ = &object.AddComponent<Camera>();
      camera_->size = 1.5f;
    });
  }
  SpriteRenderer& AddSprite(Vec3 position, std::uint32_t color, int order = 0) {
    SpriteRenderer* renderer = nullptr;
    Add("Sprite", [&](SceneObject& object) {
      object.Place().SetLocalPosition(position);
      renderer = &object.AddComponent<SpriteRenderer>();
      renderer->SetSprite(sprite_);
      renderer->SetColor(Color::Hex(color));
      renderer->SetSortingOrder(order);
    });
    return *renderer;
  }

  Shared<Sprite> sprite_ = Square();
  Camera* camera_ = nullptr;
};

TEST_F(CameraTest, MapsPixelsToTheWorldAndBack) {
  EXPECT_EQ(camera_->ToWorld({400, 300}), (Vec2{2, 1.5f}));
  EXPECT_EQ(camera_->ToScreen({-2, -1.5f}), (Vec2{0, 0}));
  EXPECT_EQ(Camera::Main(), camera_);
}

TEST_F(CameraTest, DrawsByLayerThenOrderThenDistanceThenCreation) {
  SortingLayers::Current().Set({"Default", "Water"});
  auto& back = AddSprite({0, 0, 0}, Red, 5);
  AddSprite({0.5f, 0, 1}, Green, 5);
  AddSprite({0, 0.5f, 0}, Blue, 5);
  Image image = Frame();
  EXPECT_EQ(Pixel(image, 220, 140), Red) << "nearer than green";
  EXPECT_EQ(Pixel(image, 200, 180), Blue) << "younger than red";
  back.SetSortingLayer("Water");
  back.SetSortingLayer("Unknown");
  EXPECT_EQ(Pixel(Frame(), 200, 180), Red);
}

TEST_F(CameraTest, DrawsOnlyWhatNothingCovers) {
  AddSprite({0, 0, 0}, Red);
  camera_->uncovered = {0.5f, 0, 0.5f, 1};
  const Image frame = Frame();
  EXPECT_NE(Pixel(frame, 180, 150), Red);
  EXPECT_EQ(Pixel(frame, 220, 150), Red);
  RenderTarget photograph(400, 300);
  camera_->RenderInto(photograph);
  EXPECT_EQ(Pixel(photograph.GetTexture()->Read(), 180, 150), Red);
}

TEST_F(CameraTest, MasksCutWhatAsksForIt) {
  Add("Mask", [this](SceneObject& object) {
    object.Place().SetLocalRotation(45);
    object.AddComponent<SpriteMask>().sprite = sprite_;
  });
  auto& inside = AddSprite({0, 0, 0}, Red);
  inside.Place().SetLocalScale(1.4f);
  inside.mask = MaskInteraction::VisibleInside;
  auto& outside = AddSprite({0, 0, 0}, Green);
  outside.mask = MaskInteraction::VisibleOutside;
  AddSprite({1, 0, 0}, Blue);
  const Image image = Frame();
  EXPECT_EQ(Pixel(image, 200, 150), Red);
  EXPECT_EQ(Pixel(image, 155, 105), Green) << "a corner of the square is outside of the turned mask";
  EXPECT_EQ(Pixel(image, 135, 85), 0u);
  EXPECT_EQ(Pixel(image, 260, 150), Blue);
}

TEST_F(CameraTest, SlicedSpritesKeepTheirBorderAndTiledOnesTheirSize) {
  Image image(20, 20);
  for (int y = 0; y < 20; ++y)
    for (int x = 0; x < 20; ++x) {
      const bool border = x < 5 || y < 5 || x >= 15 || y >= 15;
      std::uint8_t* pixel = image.Row(y) + x * 4;
      pixel[0] = border ? 255 : 0, pixel[1] = border ? 0 : 255, pixel[3] = 255;
    }
  sprite_ = MakeShared<Sprite>(MakeShared<Texture>(image), SpriteOptions{.border = {5, 5, 5, 5}});
  sprite_->GetTexture()->SetFilter(Filter::Nearest);
  AddSprite({-1, 0, 0}, 0xFFFFFF).SetMode(SpriteMode::Sliced, {1.5f, 2});
  AddSprite({1, 0, 0}, 0xFFFFFF).SetMode(SpriteMode::Tiled, {1.5f, 2});
  const Image frame = Frame();
  EXPECT_EQ(Pixel(frame, 28, 150), Red);
  EXPECT_EQ(Pixel(frame, 32, 150), Green);
  EXPECT_EQ(Pixel(frame, 100, 150), Green);
  EXPECT_EQ(Pixel(frame, 235, 60), Green);
  EXPECT_EQ(Pixel(frame, 245, 70), Red);
}

TEST_F(CameraTest, RendersOnDemandWhatChangedInThisFrame) {
  auto& sprite = AddSprite({0, 0, 0}, Red);
  Frame();
  camera_->SetEnabled(false);
  camera_->target = MakeShared<RenderTarget>(60, 60);
  camera_->clearColor = Clear;
  sprite.SetColor(Color::Hex(Green, 0.5f));
  camera_->Render();
  const Image image = camera_->target->GetTexture()->Read();
  Keep(image);
  EXPECT_EQ(Pixel(image, 30, 30), 0x008000u);
  EXPECT_EQ(image.Row(30)[30 * 4 + 3], 128) << "a transparent ground takes the sprite's alpha";
  EXPECT_EQ(image.Row(2)[3], 0);
  EXPECT_EQ(Pixel(Frame(), 200, 150), 0u) << "a disabled camera doesn't draw by itself";
}

TEST_F(CameraTest, SeveralOnesDrawByDepthWithTheirLayersAndEffects) {
  AddSprite({-1, 0, 0}, Red);
  AddSprite({1, 0, 0}, 0xFFFFFF).Object().SetLayer(3);
  camera_->layers = 1;
  Material tint;
  tint.SetColor(Color::Hex(Green));
  Add("Second", [&](SceneObject& object) {
    auto& second = object.AddComponent<Camera>();
    second.size = 1.5f;
    second.depth = 1;
    second.layers = 1u << 3;
    second.clears = false;
    second.effect = [&tint](const Texture& picture, RenderTarget& destination) {
      DrawImage(picture, &tint, destination);
    };
  });
  for (int frame = 0; frame < 2; ++frame) {
    const Image image = Frame();
    EXPECT_EQ(Pixel(image, 100, 150), 0u) << "red is taken away by the effect";
    EXPECT_EQ(Pixel(image, 300, 150), Green);
  }
}

}  // namespace
}  // namespace Engine
