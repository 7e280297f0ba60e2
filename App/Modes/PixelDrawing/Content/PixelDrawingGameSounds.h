#pragma once
#include "App/Sounds/SoundEventsPlayer.h"
#include "Core/Random.h"

namespace App::PixelDrawing {

using namespace Engine;

// How the mode sounds. Lists are played in turn, unless said otherwise.
class PixelDrawingGameSounds {
 public:
  SoundEvent _sound_palette_show{"Sounds/ShelfAppear"};
  SoundEvent _sound_palette_button_click{"Sounds/ColorTap"};
  SoundEvent _sound_palette_button_hide{"Sounds/PaletteButtonHide"};
  SoundEvent _sound_game_start{"Sounds/PixelGameStart"};
  SoundEvent _sound_win{"Sounds/Success"};
  SoundEvent _sound_menu_icon_painting{"Sounds/MagicAppear"};
  std::vector<SoundEvent> _sounds_tile_paint = Numbered("Sounds/TilePaint", 6);
  std::vector<SoundEvent> _sounds_tile_wave_effect = Numbered("Sounds/TileWave", 3);
  std::vector<SoundEvent> _sounds_final_Wave_animation = Numbered("Sounds/FinalWave", 3);

  PixelDrawingGameSounds() { _sound_game_start.fadeOut = 0.2f; }

  void PlaySound_PaletteShow() { Play(_sound_palette_show); }
  void PlaySound_PaletteButtonClick() { Play(_sound_palette_button_click); }
  void PlaySound_PaletteButtonHide() { Play(_sound_palette_button_hide); }
  void PlaySound_GameStart() { Play(_sound_game_start); }
  void StopSound_GameStart() { _sound_game_start.Stop(); }
  void PlaySound_Win() { Play(_sound_win); }
  void PlaySound_MenuIconPainting() { Play(_sound_menu_icon_painting); }
  void PlaySound_TilePaint() { PlayNext(_sounds_tile_paint, _tilePaintIndex); }
  void PlaySound_TileWaveEffect() { PlayNext(_sounds_tile_wave_effect, _tileWaveEffectIndex); }
  void PlaySound_RandomFinalWaveAnimation() {  // by chance
    auto& sounds = _sounds_final_Wave_animation;
    if (!sounds.empty()) Play(sounds[std::size_t(OfRun<Random>().Range(0, int(sounds.size())))]);
  }

 private:
  static std::vector<SoundEvent> Numbered(const std::string& name, int count) {
    std::vector<SoundEvent> sounds;
    for (int i = 1; i <= count; ++i) sounds.emplace_back(name + std::to_string(i));
    return sounds;
  }
  static void Play(SoundEvent& sound) { Sounds::SoundEventsPlayer().PlaySound(sound); }
  static void PlayNext(std::vector<SoundEvent>& sounds, std::size_t& next) {
    if (sounds.empty()) return;
    if (next >= sounds.size()) next = 0;
    Play(sounds[next++]);
  }

  std::size_t _tilePaintIndex = 0, _tileWaveEffectIndex = 0;
};

}  // namespace App::PixelDrawing
