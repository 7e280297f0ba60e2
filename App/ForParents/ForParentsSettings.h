#pragma once
#include <set>

#include "App/Seasons/ThematicEventSettings.h"
#include "Graphics/Screen.h"

namespace App::ForParents {

using namespace Engine;

struct ForParentsSettings : Tracked {
  std::string forParentsUrl;  // of the pages' server; empty: there is none
  std::string fileName = "metadata.json";
  std::string website, supportMail;

  std::string activePage = "Settings";             // when the area opens
  std::set<std::string> hiddenPages{"Downloads"};  // there is nothing to remove yet

  bool hasMusicSwitch = true, hasSfxSwitch = true, hasThematicModeToggle = true;
  bool hasOrientationButtons = false;  // they raise the "Orientation" event, and nobody hears it yet
  const Seasons::ThematicEventSettings* thematicEventSettings = &Seasons::ThematicEventSettings::Current();

  // On a phone the area opens upright; it may be turned as its reader likes.
  bool hasOwnOrientation = true;
  Screen::Rotations forParentsSceneOrientation;

  void ApplyOrientation();
  void ResetOrientation();

  bool HasActiveThematicEvent() const;
  const std::string& GetThematicToggleLabel() const { return thematicEventSettings->ToggleLabel(); }

 private:
  struct Original {
    Screen::Rotations rotations;
    ScreenOrientation orientation;
  };
  std::optional<Original> _original;  // while the area's own is applied
};

}  // namespace App::ForParents
