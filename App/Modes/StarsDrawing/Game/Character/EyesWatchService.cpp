#include "App/Modes/StarsDrawing/Game/Character/EyesWatchService.h"

#include "Graphics/Camera.h"

namespace App::StarsDrawing {

void EyesWatchService::WatchForCursor(Vec2 cursorPosition) {
  const auto& eyes = character->Eyes();
  if (eyes.empty()) return;
  Vec2 middle;
  for (const auto& eye : eyes) middle += eye->Bounds().Center() - eye->Place().LocalPosition().XY();
  const Vec2 way = Camera::Main()->ToWorld(cursorPosition) - middle / float(eyes.size());
  MoveEyes(way.Normalized() * (MaxEyesOffsetDistance * Clamp01(way.Length() / MaxEyesDistance)));
}

void EyesWatchService::Final() {
  input->onMove.Remove(*this, &EyesWatchService::WatchForCursor);
  MoveEyes({});
}

void EyesWatchService::MoveEyes(Vec2 offset) {
  for (const auto& eye : character->Eyes()) eye->Place().SetLocalPosition(offset);
}

}  // namespace App::StarsDrawing
