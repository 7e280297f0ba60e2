#include "Support/ImpatientChild.h"

#include "Graphics/Screen.h"
#include "Support/VisibleObjects.h"

using namespace Engine;

namespace Play {

void ImpatientChild::Act() {
  for (ScriptedFinger& finger : fingers_) Use(finger);
  Input& input = Input::Current();
  Happens(0.002f) ? input.KeyDown(Key::Back) : input.KeyUp(Key::Back);
}

void ImpatientChild::Use(ScriptedFinger& finger) {
  if (!finger.IsDown()) return Happens(0.03f) ? finger.Press(AnyPlace()) : void();
  if (Happens(0.12f)) return finger.Lift();
  if (Happens(0.3f))
    finger.MoveTo(finger.Position() + Vec2{random_.Range(-60.0f, 60.0f), random_.Range(-60.0f, 60.0f)});
}

void ImpatientChild::LiftAll() {
  Input::Current().KeyUp(Key::Back);
  for (ScriptedFinger& finger : fingers_)
    if (finger.IsDown()) finger.Lift();
}

Vec2 ImpatientChild::AnyPlace() {
  const Vec2 size = Screen::Current().Size();
  if (Happens(0.5f)) return {random_.Value() * size.x, random_.Value() * size.y};
  std::vector<VisibleObject> targets = VisibleObjects();
  std::erase_if(targets, [](const VisibleObject& object) { return !object.isTouchable; });
  if (targets.empty()) return size / 2;
  return targets[std::size_t(random_.Range(0, int(targets.size())))].place.Center();
}

}  // namespace Play
