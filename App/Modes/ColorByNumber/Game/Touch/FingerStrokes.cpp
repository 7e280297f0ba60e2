#include "App/Modes/ColorByNumber/Game/Touch/FingerStrokes.h"

#include "App/Modes/ColorByNumber/Game/Picture/NumbersPicture.h"
#include "UI/Image.h"

namespace App::ColorByNumber {
namespace {

constexpr float Radius = 0.32f;

}  // namespace

FingerStrokes& AddBrush(SceneObject& game) {
  SceneObject& object = game.AddChild("Brush");
  auto& self = object.AddComponent<FingerStrokes>();
  auto& finger = object.AddComponent<HitScreen>();
  finger.SetEnabled(false);
  self.finger = finger;
  auto& painter = object.AddComponent<SpherePainter>();
  painter.group = NumbersPicture::StrokesGroup;
  painter.radius = Radius;
  self.painter = painter;
  return self;
}

}  // namespace App::ColorByNumber
