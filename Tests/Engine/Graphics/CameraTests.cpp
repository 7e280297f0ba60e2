#include "Engine/Graphics/Picture.h"
#include "Graphics/Camera.h"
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

}  // namespace
}  // namespace Engine
