#pragma once
#include <set>

#include "App/Seasons/ThematicEventSettings.h"
#include "Graphics/Screen.h"

namespace App::ForParents {

using namespace Engine;

struct ForParentsSettings : Tracked {
  std::string _forParentsUrl;  // of the pages' server; empty: there is none
  std::string FileName = "metadata.json";
  std::string website, supportMail;

  std::string ActivePage = "Settings";             // when the area opens
  std::set<std::string> HiddenPages{"Downloads"};  // there is nothing to remove yet

  bool HasMusicSwitch = true, HasSFXSwitch = true, HasThematicModeToggle = true;
  bool HasOrientationButtons = false;  // they raise the "Orientation" event, and nobody hears it yet
  const Seasons::ThematicEventSettings* ThematicEventSettings = &Seasons::ThematicEventSettings::Current();

  // On a phone the area opens upright; it may be turned as its reader likes.
  bool _hasOwnOrientation = true;
  Screen::Rotations _forParentsSceneOrientation;

  void ApplyOrientation();
  void ResetOrientation();

  bool HasActiveThematicEvent() const;
  const std::string& GetThematicToggleLabel() const { return ThematicEventSettings->ToggleLabel(); }

 private:
  struct Original {
    Screen::Rotations rotations;
    ScreenOrientation orientation;
  };
  std::optional<Original> _original;  // while the area's own is applied
};

}  // namespace App::ForParents
