#include "Toolkit/Sound/SoundSamples.h"

#include "Scene/Scenes.h"
#include "Toolkit/Collections/Collections.h"
#include "Toolkit/Sound/BackgroundMusic.h"

namespace Toolkit {
namespace {

constexpr const char* MenuMelody = "sounds/menu-melody";
constexpr const char* GameMelody = "sounds/game-melody";

}  // namespace

void TestAudio::PlayMenuMelody() { BackgroundMusic::PlayMainMenuBackgroundMusic(std::string(MenuMelody)); }
void TestAudio::LoadGame() { Engine::Scenes::Current().Load("GameTest").Forget(); }

void TestGameAudio::PlayGameMelody() { BackgroundMusic::PlayGameBackgroundMusic(std::string(GameMelody)); }
void TestGameAudio::PlayMenuMelody() {
  BackgroundMusic::PlayMainMenuBackgroundMusic(std::string(MenuMelody));
}
void TestGameAudio::PlayRandomSound() {
  if (_controller && !clips.empty())
    _controller->PlayAudioClip2D(ListExtensions::GetRandomElement(clips), 1, false);
}

}  // namespace Toolkit
