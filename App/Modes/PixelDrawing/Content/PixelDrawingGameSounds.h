#pragma once
#include "Audio/SoundEvent.h"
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

  void PlaySound_PaletteShow() { _sound_palette_show.Play(); }
  void PlaySound_PaletteButtonClick() { _sound_palette_button_click.Play(); }
  void PlaySound_PaletteButtonHide() { _sound_palette_button_hide.Play(); }
  void PlaySound_GameStart() { _sound_game_start.Play(); }
  void StopSound_GameStart() { _sound_game_start.Stop(); }
  void PlaySound_Win() { _sound_win.Play(); }
  void PlaySound_MenuIconPainting() { _sound_menu_icon_painting.Play(); }
  void PlaySound_TilePaint() { PlayNext(_sounds_tile_paint, _tilePaintIndex); }
  void PlaySound_TileWaveEffect() { PlayNext(_sounds_tile_wave_effect, _tileWaveEffectIndex); }
  void PlaySound_RandomFinalWaveAnimation() {  // by chance
    auto& sounds = _sounds_final_Wave_animation;
    if (!sounds.empty()) sounds[std::size_t(OfRun<Random>().Range(0, int(sounds.size())))].Play();
  }

 private:
  static std::vector<SoundEvent> Numbered(const std::string& name, int count) {
    std::vector<SoundEvent> sounds;
    for (int i = 1; i <= count; ++i) sounds.emplace_back(name + std::to_string(i));
    return sounds;
  }
  static void PlayNext(std::vector<SoundEvent>& sounds, std::size_t& next) {
    if (sounds.empty()) return;
    if (next >= sounds.size()) next = 0;
    sounds[next++].Play();
  }

  std::size_t _tilePaintIndex = 0, _tileWaveEffectIndex = 0;
};

}  // namespace App::PixelDrawing
