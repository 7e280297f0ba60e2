#include "App/ForParents/ForParentsSettings.h"

#include "App/ForParents/Layout/Adjuster.h"

namespace App::ForParents {

void ForParentsSettings::ApplyOrientation() {
  if (!hasOwnOrientation) return;
  Screen& screen = Screen::Current();
  _original = {screen.allowedRotations, screen.Orientation()};
  screen.allowedRotations = forParentsSceneOrientation;
  if (!Adjuster::IsTablet()) screen.Turn(ScreenOrientation::Portrait);
  screen.Turn(ScreenOrientation::AutoRotation);
}

void ForParentsSettings::ResetOrientation() {
  if (!_original) return;
  Screen::Current().allowedRotations = _original->rotations;
  Screen::Current().Turn(_original->orientation);
  _original.reset();
}

bool ForParentsSettings::HasActiveThematicEvent() const {
  return thematicEventSettings && !thematicEventSettings->IsOverByTime();
}

}  // namespace App::ForParents
