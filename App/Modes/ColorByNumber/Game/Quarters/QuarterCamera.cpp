#include "App/Modes/ColorByNumber/Game/Quarters/QuarterCamera.h"

#include <algorithm>

#include "App/Modes/ColorByNumber/Game/Picture/PictureOrders.h"
#include "App/PaintingScreen/NumberPalette/SquarePicture.h"
#include "App/PaintingScreen/Page.h"
#include "Graphics/Screen.h"
#include "Input/Raycaster.h"

namespace App::ColorByNumber {
namespace {

using PaintingScreen::SquarePicture;

constexpr float Side = NumbersPicture::Side;
constexpr float HiddenEdge = 0.03f;  // units cut off a quarter's edges, where its neighbours' fields overlap
constexpr float ScreenHeight = 10.8f, GroundWidth = 26;

Vec2 MiddleOf(int quadrant) {
  const bool isRight = quadrant == 1 || quadrant == 2, isAbove = quadrant < 2;
  return Vec2{isRight ? 1.0f : -1.0f, isAbove ? 1.0f : -1.0f} * (Side / 4);
}

void Resize(SpriteRenderer& sheet, float side) {
  const Vec2 size = sheet.Size();
  sheet.Place().SetLocalScale(Vec2{side / size.x, side / size.y});
}

}  // namespace

void QuarterCamera::OnCreated() {
  Screen::Current().changed.Add(*this, &QuarterCamera::Fit);
  Fit();
}

void QuarterCamera::Initialize(SceneObject& picture) { _picture = picture; }

void QuarterCamera::Show(float side) {
  _side = side;
  const float height = side / SquarePicture::ShareOfScreen(), scale = height / ScreenHeight;
  camera->size = height / 2;
  const Vec2 sprite = window->sprite->Size();
  window->Place().SetLocalScale(Vec2{side / sprite.x, side / sprite.y});
  Resize(*paper, side);
  PaintingScreen::FitFrame(*frame, {side, side}, SquarePicture::FrameWidth / 100, scale);
  ground->Place().SetLocalScale(std::max(scale, height * Screen::Current().Aspect() / GroundWidth));
}

Task<> QuarterCamera::ZoomToQuadrant(int index, bool zoomFromFullView, CancellationToken token) {
  if (zoomFromFullView)
    _commonSounds->PlaySound_WhooshZoomIn();
  else
    _innerSounds->moveWhoosh.Play();
  return Zoom(Side / 2 - 2 * HiddenEdge, -MiddleOf(index), std::move(token));
}

Task<> QuarterCamera::ZoomToFullView(CancellationToken token) { return Zoom(Side, {}, std::move(token)); }

Task<> QuarterCamera::Zoom(float side, Vec2 place, CancellationToken token) {
  const float seconds = _config->moveDuration;
  _zoom.Kill();
  _zoom = Sequence(*this)
              .Append(MoveLocalTo(*_picture, place, seconds).Ease(Ease::OutCubic))
              .Join(AnimateBetween(
                        *this, [this](float now) { Show(now); }, _side, side, seconds)
                        .Ease(Ease::OutCubic));
  co_await _zoom.End(token);
  token.ThrowIfCancelled();
}

QuarterCamera& AddPictureCamera(SceneObject& game) {
  using PaintingScreen::AddSprite;
  SceneObject& object = game.AddChild("Camera");
  auto& self = object.AddComponent<QuarterCamera>();
  self.camera = object.AddComponent<Camera>();
  object.AddComponent<ColliderRaycaster>();
  self.ground = AddSprite(object, "Ground", "Backgrounds/GameDefault", PictureOrders::Ground).Object();
  self.frame = AddSprite(object, "Frame", "UI/PageFrame", PictureOrders::Frame);
  self.paper = AddSprite(object, "Paper", "UI/White", PictureOrders::Paper);
  auto& window = object.AddChild("Window").AddComponent<SpriteMask>();
  window.sprite = UI::SpriteNamed("UI/White");
  self.window = window;
  return self;
}

}  // namespace App::ColorByNumber
