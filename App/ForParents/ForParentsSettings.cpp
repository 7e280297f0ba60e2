#include "App/ForParents/ForParentsSettings.h"

#include "Toolkit/Screen/ScreenUtils.h"

namespace App::ForParents {

void ForParentsSettings::ApplyOrientation() {
  if (!_hasOwnOrientation) return;
  Screen& screen = Screen::Current();
  original_ = {screen.allowedRotations, screen.Orientation()};
  screen.allowedRotations = _forParentsSceneOrientation;
  if (Toolkit::ScreenUtils::IsThisPhone()) screen.Turn(ScreenOrientation::Portrait);
  screen.Turn(ScreenOrientation::AutoRotation);
}

void ForParentsSettings::ResetOrientation() {
  if (!original_) return;
  Screen::Current().allowedRotations = original_->rotations;
  Screen::Current().Turn(original_->orientation);
  original_.reset();
}

bool ForParentsSettings::HasActiveThematicEvent() const {
  return ThematicEventSettings && !ThematicEventSettings->IsOverByTime();
}

}  // namespace App::ForParents
