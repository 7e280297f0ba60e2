#include "App/Modes/ColorByNumber/Game/Touch/TestBrush.h"

#include "App/Modes/ColorByNumber/Game/Picture/ColoringObject.h"
#include "UI/Image.h"

namespace App::ColorByNumber {
namespace {

constexpr float Radius = 0.32f;

}  // namespace

TestBrush& AddBrush(SceneObject& game) {
  SceneObject& object = game.AddChild("Brush");
  auto& self = object.AddComponent<TestBrush>();
  auto& finger = object.AddComponent<HitScreen>();
  finger.SetEnabled(false);
  self.finger = finger;
  auto& painter = object.AddComponent<SpherePainter>();
  painter.group = ColoringObject::StrokesGroup;
  painter.radius = Radius;
  self.painter = painter;
  return self;
}

}  // namespace App::ColorByNumber
