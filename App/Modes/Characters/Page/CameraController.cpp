#include "App/Modes/Characters/Page/CameraController.h"

#include <algorithm>
#include <utility>

#include "App/Game/Effects/AnimExtensions.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/DeviceKind.h"

namespace App::Characters {
namespace {

constexpr float GroundWidth = 26;
constexpr float MarginAbove = 1;
constexpr float CharacterShare = 0.92f;  // of the screen's height

bool IsLongPhone() { return Toolkit::DeviceKindFor::Controls() == Toolkit::DeviceKind::LongPhone; }
float MarginBeside() { return IsLongPhone() ? 7 : 4.86f; }
float ShareBeside() { return IsLongPhone() ? 0.6f : 0.41f; }  // of the height

}  // namespace

void CameraController::Init(bool canZoomDrawing, bool skipZoomOut) {
  _canZoomDrawing = canZoomDrawing;
  _skipZoomOut = skipZoomOut;
}

CameraController::View CameraController::ViewOfPart(const SceneObject& drawingPart) {
  const Rect part = Game::GetBounds(drawingPart);
  const float height = part.height + MarginAbove, width = part.width + MarginBeside();
  return {part.Center(), std::max(height, width / Screen::Current().Aspect()) / 2};
}

CameraController::View CameraController::ViewOfAll(const SceneObject& character, const SceneObject& decor) {
  const Rect all = Game::GetBounds(character).Including(Game::GetBounds(decor));
  const float sizeForWidth = all.width / (Screen::Current().Aspect() - ShareBeside()) / 2;
  return {all.Center(), std::max(sizeForWidth, all.height / CharacterShare / 2)};
}

Task<> CameraController::TryZoomDrawingAsync(SceneObject& drawingPart) {
  if (!_canZoomDrawing) co_return;
  _view = [&drawingPart] { return ViewOfPart(drawingPart); };
  const View view = _view();
  _toolSize->SetValue(view.size * ToolSizeAtHome / HomeSize);
  co_await GoTo(view, 1);
}

Task<> CameraController::ZoomOutAsync(SceneObject& character, SceneObject& decor, float time) {
  if (_skipZoomOut) co_return;
  _view = [&character, &decor] { return ViewOfAll(character, decor); };
  if (time <= 0) co_return Stand(_view());
  co_await GoTo(_view(), time);
}

void CameraController::Reset() {
  _view = [] { return View(); };
  KillMoves();
  Resize(HomeSize, 1);
  Move({}, 0.7f);
}

Task<> CameraController::GoTo(View view, float time) {
  KillMoves();
  const Tween resize = Resize(view.size, time);
  co_await Move(view.center, time).End(Lifetime());
  co_await resize.End(Lifetime());
}

void CameraController::Stand(const View& view) {
  KillMoves();
  Object().Get<Camera>().size = view.size;
  Place().SetPosition(view.center);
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

void CameraController::KillMoves() {
  KillTweens(Object().Get<Camera>());
  KillTweens(Object());
}

void CameraController::OnLateUpdate() {
  const auto& camera = Object().Get<Camera>();
  const float aspect = Screen::Current().Aspect();
  if (std::exchange(_aspect, aspect) != aspect && _view) Stand(_view());
  const float width = 2 * HomeSize * camera.Aspect();
  ground->SetActive(!isGroundCovered || camera.size > HomeSize);
  ground->Place().SetLocalScale(std::max(1.0f, width / GroundWidth) * camera.size / HomeSize);
}

}  // namespace App::Characters
