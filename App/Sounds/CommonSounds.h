#pragma once
#include "App/Sounds/SoundEventsPlayer.h"

namespace App::Sounds {

// The sounds that screens share. What each is heard for is told in Content/Sounds/README.md.
struct CommonSounds {
  SoundEvent _sound_anim_start{"Sounds/AnimStart"};
  SoundEvent _sound_back_tap{"Sounds/BackTap"};
  SoundEvent _sound_background_dissapear{"Sounds/BackgroundDisappear"};
  SoundEvent _sound_bin_clicks{"Sounds/BinClicks"};
  SoundEvent _sound_bin_delete{"Sounds/BinDelete"};
  SoundEvent _sound_chimes{std::vector<std::string>{"Sounds/Chimes1", "Sounds/Chimes2", "Sounds/Chimes3"}};
  SoundEvent _sound_choose_tap{"Sounds/ChooseTap"};
  SoundEvent _sound_color_tap{"Sounds/ColorTap"};
  SoundEvent _sound_menu_whoosh{"Sounds/MenuWhoosh"};
  SoundEvent _sound_shelf_appear{"Sounds/ShelfAppear"};
  SoundEvent _sound_shelf_dissappear{"Sounds/ShelfDisappear"};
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
  SoundEvent _sound_filling_paint{
      std::vector<std::string>{"Sounds/FillingPaint1", "Sounds/FillingPaint2", "Sounds/FillingPaint3"}};
  SoundEvent _sound_popup_appear{"Sounds/PopupAppear"};
  SoundEvent _sound_popup_disappear{"Sounds/PopupDisappear"};
  SoundEvent _sound_bin_animation{"Sounds/PopupBinAnimation"};

  CommonSounds() {
    _sound_bin_clicks.loop = true;
    _sound_bin_clicks.fadeOut = _sound_bin_animation.fadeOut = 0.1f;
  }

  void PlaySound(SoundEvent& soundEvent) { SoundEventsPlayer().PlaySound(soundEvent); }

  void PlaySound_AnimStart() { PlaySound(_sound_anim_start); }
  void PlaySound_BackTap() { PlaySound(_sound_back_tap); }
  void PlaySound_BackgroundDisappear() { PlaySound(_sound_background_dissapear); }
  void PlaySound_BinClicks() { PlaySound(_sound_bin_clicks); }
  void StopSound_BinClicks() { _sound_bin_clicks.Stop(); }
  void PlaySound_BinDelete() { PlaySound(_sound_bin_delete); }
  void PlaySound_Chimes() { PlaySound(_sound_chimes); }
  void PlaySound_ChooseTap() { PlaySound(_sound_choose_tap); }
  void PlaySound_ColorTap() { PlaySound(_sound_color_tap); }
  void PlaySound_MenuWhoosh() { PlaySound(_sound_menu_whoosh); }
  void PlaySound_ShelfAppear() { PlaySound(_sound_shelf_appear); }
  void PlaySound_ShelfDisappear() { PlaySound(_sound_shelf_dissappear); }
  void PlaySound_ShelfTap() { PlaySound(_sound_shelf_tap); }
  void PlaySound_ToolTap() { PlaySound(_sound_tool_tap); }
  void PlaySound_WhooshEnter() { PlaySound(_sound_whoosh_enter); }
  void PlaySound_WhooshZoomIn() { PlaySound(_sound_whoosh_zoomin); }
  void PlaySound_WhooshZoomOut() { PlaySound(_sound_whoosh_zoomout); }
  void PlaySound_UndoTap() { PlaySound(_sound_undo_tap); }
  void PlaySound_FillingPaint() { PlaySound(_sound_filling_paint); }
  void PlaySound_PopupAppear() { PlaySound(_sound_popup_appear); }
  void PlaySound_PopupDisappear() { PlaySound(_sound_popup_disappear); }
  void PlaySound_PopupBinAnimation() { PlaySound(_sound_bin_animation); }
  void StopSound_PopupBinAnimation() { _sound_bin_animation.Stop(); }
  void PlaySound_ChooseMandalaMenu() { PlaySound(_sound_choose_mandala_mode); }
  void PlaySound_Random_WhooshGameplay() { PlaySound(_sound_whoosh_gameplay); }
};

}  // namespace App::Sounds
