#pragma once
#include "Audio/SoundEvent.h"

namespace App::Sounds {

using namespace Engine;

// The sounds that screens share. What each is heard for is told in Content/Sounds/README.md.
struct CommonSounds {
  SoundEvent _sound_anim_start{"Sounds/AnimStart"};
  SoundEvent _sound_back_tap{"Sounds/BackTap"};
  SoundEvent _sound_background_disappear{"Sounds/BackgroundDisappear"};
  SoundEvent _sound_chimes{std::vector<std::string>{"Sounds/Chimes1", "Sounds/Chimes2", "Sounds/Chimes3"}};
  SoundEvent _sound_choose_tap{"Sounds/ChooseTap"};
  SoundEvent _sound_color_tap{"Sounds/ColorTap"};
  SoundEvent _sound_menu_whoosh{"Sounds/MenuWhoosh"};
  SoundEvent _sound_shelf_appear{"Sounds/ShelfAppear"};
  SoundEvent _sound_shelf_disappear{"Sounds/ShelfDisappear"};
  SoundEvent _sound_shelf_tap{"Sounds/ShelfTap"};
  SoundEvent _sound_tool_tap{"Sounds/ToolTap"};
  SoundEvent _sound_choose_mandala_mode{"Sounds/ChooseMandalaMenu"};
  SoundEvent _sound_whoosh_enter{"Sounds/WhooshEnter"};
  SoundEvent _sound_whoosh_gameplay{
      std::vector<std::string>{"Sounds/WhooshGameplay1", "Sounds/WhooshGameplay2", "Sounds/WhooshGameplay3",
                               "Sounds/WhooshGameplay4"}};
  SoundEvent _sound_whoosh_zoomin{"Sounds/WhooshZoomIn"};
  SoundEvent _sound_whoosh_zoomout{"Sounds/WhooshZoomOut"};
  SoundEvent _sound_undo_tap{"Sounds/UndoTap"};
  SoundEvent _sound_popup_appear{"Sounds/PopupAppear"};
  SoundEvent _sound_popup_disappear{"Sounds/PopupDisappear"};
  SoundEvent _sound_bin_animation{"Sounds/PopupBinAnimation"};

  CommonSounds() { _sound_bin_animation.fadeOut = 0.1f; }

  void PlaySound_AnimStart() { _sound_anim_start.Play(); }
  void PlaySound_BackTap() { _sound_back_tap.Play(); }
  void PlaySound_BackgroundDisappear() { _sound_background_disappear.Play(); }
  void PlaySound_Chimes() { _sound_chimes.Play(); }
  void PlaySound_ChooseTap() { _sound_choose_tap.Play(); }
  void PlaySound_ColorTap() { _sound_color_tap.Play(); }
  void PlaySound_MenuWhoosh() { _sound_menu_whoosh.Play(); }
  void PlaySound_ShelfAppear() { _sound_shelf_appear.Play(); }
  void PlaySound_ShelfDisappear() { _sound_shelf_disappear.Play(); }
  void PlaySound_ShelfTap() { _sound_shelf_tap.Play(); }
  void PlaySound_ToolTap() { _sound_tool_tap.Play(); }
  void PlaySound_WhooshEnter() { _sound_whoosh_enter.Play(); }
  void PlaySound_WhooshZoomIn() { _sound_whoosh_zoomin.Play(); }
  void PlaySound_WhooshZoomOut() { _sound_whoosh_zoomout.Play(); }
  void PlaySound_UndoTap() { _sound_undo_tap.Play(); }
  void PlaySound_PopupAppear() { _sound_popup_appear.Play(); }
  void PlaySound_PopupDisappear() { _sound_popup_disappear.Play(); }
  void PlaySound_PopupBinAnimation() { _sound_bin_animation.Play(); }
  void StopSound_PopupBinAnimation() { _sound_bin_animation.Stop(); }
  void PlaySound_ChooseMandalaMenu() { _sound_choose_mandala_mode.Play(); }
  void PlaySound_Random_WhooshGameplay() { _sound_whoosh_gameplay.Play(); }
};

}  // namespace App::Sounds
