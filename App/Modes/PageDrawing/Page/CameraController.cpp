/*
 * Moves and zooms the page's camera: close to a part that is drawn, out to the character with its
 * decor, or back home. Each move first stops the tweens before it, then changes size and place
 * side by side. OnLateUpdate fits the ground to whatever size the camera has by then. Camera sizes
 * here are half the height of the view.
 */
#include "App/Modes/PageDrawing/Page/CameraController.h"

#include <algorithm>

#include "App/Game/Effects/AnimExtensions.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::PageDrawing {
namespace {

constexpr float GroundWidth = 26;
constexpr float MarginAbove = 1;
constexpr float CharacterShare = 0.92f;  // of the screen's height

float MarginBeside() { return Toolkit::ScreenUtils::IsLongPhone() ? 7 : 4.86f; }
float ShareBeside() { return Toolkit::ScreenUtils::IsLongPhone() ? 0.6f : 0.41f; }  // of the height

}  // namespace

void CameraController::Init(bool canZoomDrawing, bool skipZoomOut) {
  canZoomDrawing_ = canZoomDrawing;
  skipZoomOut_ = skipZoomOut;
}

Task<> CameraController::TryZoomDrawingAsync(SceneObject& drawingPart) {
  if (!canZoomDrawing_) co_return;
  const Rect part = Game::GetBounds(drawingPart);
  const float height = part.height + MarginAbove, width = part.width + MarginBeside();
  const float size = std::max(height, width / Screen::Current().Aspect()) / 2;
  // The tool grows and shrinks with the view, and so keeps its size on the screen.
  toolSizeProvider_->ToolSize().SetValue(size * ToolSizeAtHome / HomeSize);
  KillMoves();
  const Tween resize = Resize(size, 1);
  co_await Move(part.Center(), 1).End(Lifetime());
  co_await resize.End(Lifetime());
}

Task<> CameraController::ZoomOutAsync(SceneObject& character, SceneObject& decor, float time) {
  if (skipZoomOut_) co_return;
  const Rect all = Game::GetBounds(character).Including(Game::GetBounds(decor));
  // The view is 2 * size * aspect wide, and ShareBeside of its height stays free. With a width of
  // 10, an aspect of 1.41 and a share of 0.41 the size is 10 / 1 / 2 = 5. The aspect has to be
  // larger than the share.
  const float sizeForWidth = all.width / (Screen::Current().Aspect() - ShareBeside()) / 2;
  const float size = std::max(sizeForWidth, all.height / CharacterShare / 2);
  KillMoves();
  if (time <= 0) {
    Object().Get<Camera>().size = size;
    Place().SetPosition(all.Center());
    co_return;
  }
  Resize(size, time);
  co_await Move(all.Center(), time).End(Lifetime());
}

void CameraController::Reset() {
  KillMoves();
  Resize(HomeSize, 1);
  Move({}, 0.7f);
}

Tween CameraController::Resize(float size, float time) {
  auto& camera = Object().Get<Camera>();
  return Animate(
             camera, [&camera] { return camera.size; }, [&camera](float now) { camera.size = now; }, size,
             time)
      .Ease(Ease::InOutSine);
}

Tween CameraController::Move(Vec2 place, float time) {
  return MoveTo(Object(), place, time).Ease(Ease::InOutSine);
}

// The size is animated on the camera, the place on its object, so both have to be stopped. Call it
// before new tweens start, or it ends those too.
void CameraController::KillMoves() {
  KillTweens(Object().Get<Camera>());
  KillTweens(Object());
}

void CameraController::OnLateUpdate() {
  const auto& camera = Object().Get<Camera>();
  const float width = 2 * HomeSize * camera.Aspect();
  ground->SetActive(!isGroundCovered || camera.size > HomeSize);
  // Widens the ground where the view at home is wider than GroundWidth, then scales it with the
  // zoom so that it fills the same share of the view.
  ground->Place().SetLocalScale(std::max(1.0f, width / GroundWidth) * camera.size / HomeSize);
}

}  // namespace App::PageDrawing
