#pragma once
#include "Audio/SoundEvent.h"

namespace App::Sounds {

using namespace Engine;

// The sounds that screens share. What each is heard for is told in Content/Sounds/README.md.
struct CommonSounds {
  SoundEvent soundAnimStart{"Sounds/AnimStart"};
  SoundEvent soundBackTap{"Sounds/BackTap"};
  SoundEvent soundBackgroundDisappear{"Sounds/BackgroundDisappear"};
  SoundEvent soundChimes{std::vector<std::string>{"Sounds/Chimes1", "Sounds/Chimes2", "Sounds/Chimes3"}};
  SoundEvent soundChooseTap{"Sounds/ChooseTap"};
  SoundEvent soundColorTap{"Sounds/ColorTap"};
  SoundEvent soundMenuWhoosh{"Sounds/MenuWhoosh"};
  SoundEvent soundShelfAppear{"Sounds/ShelfAppear"};
  SoundEvent soundShelfDisappear{"Sounds/ShelfDisappear"};
  SoundEvent soundShelfTap{"Sounds/ShelfTap"};
  SoundEvent soundToolTap{"Sounds/ToolTap"};
  SoundEvent soundChooseMandalaMode{"Sounds/ChooseMandalaMenu"};
  SoundEvent soundWhooshEnter{"Sounds/WhooshEnter"};
  SoundEvent soundWhooshGameplay{std::vector<std::string>{"Sounds/WhooshGameplay1", "Sounds/WhooshGameplay2",
                                                          "Sounds/WhooshGameplay3",
                                                          "Sounds/WhooshGameplay4"}};
  SoundEvent soundWhooshZoomin{"Sounds/WhooshZoomIn"};
  SoundEvent soundWhooshZoomout{"Sounds/WhooshZoomOut"};
  SoundEvent soundUndoTap{"Sounds/UndoTap"};
  SoundEvent soundPopupAppear{"Sounds/PopupAppear"};
  SoundEvent soundPopupDisappear{"Sounds/PopupDisappear"};
  SoundEvent soundBinAnimation{"Sounds/PopupBinAnimation"};

  CommonSounds() { soundBinAnimation.fadeOut = 0.1f; }

  void PlaySound_AnimStart() { soundAnimStart.Play(); }
  void PlaySound_BackTap() { soundBackTap.Play(); }
  void PlaySound_BackgroundDisappear() { soundBackgroundDisappear.Play(); }
  void PlaySound_Chimes() { soundChimes.Play(); }
  void PlaySound_ChooseTap() { soundChooseTap.Play(); }
  void PlaySound_ColorTap() { soundColorTap.Play(); }
  void PlaySound_MenuWhoosh() { soundMenuWhoosh.Play(); }
  void PlaySound_ShelfAppear() { soundShelfAppear.Play(); }
  void PlaySound_ShelfDisappear() { soundShelfDisappear.Play(); }
  void PlaySound_ShelfTap() { soundShelfTap.Play(); }
  void PlaySound_ToolTap() { soundToolTap.Play(); }
  void PlaySound_WhooshEnter() { soundWhooshEnter.Play(); }
  void PlaySound_WhooshZoomIn() { soundWhooshZoomin.Play(); }
  void PlaySound_WhooshZoomOut() { soundWhooshZoomout.Play(); }
  void PlaySound_UndoTap() { soundUndoTap.Play(); }
  void PlaySound_PopupAppear() { soundPopupAppear.Play(); }
  void PlaySound_PopupDisappear() { soundPopupDisappear.Play(); }
  void PlaySound_PopupBinAnimation() { soundBinAnimation.Play(); }
  void StopSound_PopupBinAnimation() { soundBinAnimation.Stop(); }
  void PlaySound_ChooseMandalaMenu() { soundChooseMandalaMode.Play(); }
  void PlaySound_Random_WhooshGameplay() { soundWhooshGameplay.Play(); }
};

}  // namespace App::Sounds
