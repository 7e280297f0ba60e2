#pragma once
#include "App/Modes/Mandala/Content/MandalaCards.h"
#include "Scene/SceneObject.h"

namespace App::Mandala {

// The mirrors of a mode, evenly through the middle of its object.
class MandalaModeSetter : public Component {
 public:
  void ChangeSetup(MandalaMode mode);

 private:
  Ref<SceneObject> _mirrors;
};

}  // namespace App::Mandala
