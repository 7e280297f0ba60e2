#include "App/Modes/Mandala/Game/MandalaModeSetter.h"

#include "Painting/PaintMirror.h"

namespace App::Mandala {

void MandalaModeSetter::ChangeSetup(MandalaMode mode) {
  if (_mirrors) _mirrors->DestroyNow();
  const int count = CopiesIn(mode) / 2;
  _mirrors = Object().AddChild("Mirrors", [count](SceneObject& mirrors) {
    for (int i = 0; i < count; ++i) {
      SceneObject& mirror = mirrors.AddChild("Mirror");
      mirror.Place().SetLocalRotation(180 * float(i) / float(count));
      mirror.AddComponent<PaintMirror>();
    }
  });
}

}  // namespace App::Mandala
