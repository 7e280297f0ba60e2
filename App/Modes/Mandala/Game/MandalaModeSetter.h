#pragma once
#include "App/Modes/Mandala/Content/MandalaCards.h"

namespace App::Mandala {

struct ModeSetup {
  MandalaMode mode;
  Ref<SceneObject> mirrorsSetup, border;
};

// Which mirrors are in place, and what tells of it around the picture.
class MandalaModeSetter : public Component {
 public:
  std::vector<ModeSetup> modes;

  void ChangeSetup(MandalaMode mode);

 private:
  static void SetActive(const ModeSetup& setup, bool isActive);
};

// The mirrors of all modes, evenly through the middle of the page. On its mat grow flowers with as many
// petals as a stroke has copies.
MandalaModeSetter& AddModeSetter(SceneObject& page, SceneObject& roundMat);

}  // namespace App::Mandala
