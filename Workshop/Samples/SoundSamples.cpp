#include "Workshop/Samples/SoundSamples.h"

#include "Scene/Scenes.h"
#include "Workshop/Services/Collections.h"
#include "Workshop/Sound/BackgroundMusic.h"

namespace Workshop {
namespace {

const std::string MenuMelody = "Music/MenuDefault", GameMelody = "Music/GameDefault";

void AddSoundManager() {
  Persistent("Sound Manager", [](SceneObject& object) {
    object.AddComponent<AudioManager>();
    object.AddComponent<BackgroundMusic>();
  });
}

}  // namespace

void TestAudio::PlayMenuMelody() { BackgroundMusic::PlayMainMenuBackgroundMusic(MenuMelody); }
void TestAudio::LoadGame() { Scenes::Current().Load("GameTest").Forget(); }

void TestGameAudio::PlayGameMelody() { BackgroundMusic::PlayGameBackgroundMusic(GameMelody); }
void TestGameAudio::PlayMenuMelody() { BackgroundMusic::PlayMainMenuBackgroundMusic(MenuMelody); }
void TestGameAudio::PlayRandomSound() {
  if (_controller && !clips.empty())
    _controller->PlayAudioClip2D(ListExtensions::GetRandomElement(clips), 1, false);
}
void TestGameAudio::OnDestroyed() { BackgroundMusic::PauseAllBackgroundMusics(); }

void BuildAudioTest(SceneObject&, UI::Canvas& canvas) {
  AddSoundManager();
  auto& self = canvas.Object().AddComponent<TestAudio>();
  AddTextButton(canvas, "MenuMelody", "Melody of menus").At(0, 100).OnClick(self, &TestAudio::PlayMenuMelody);
  AddTextButton(canvas, "Game", "On to a game").At(0, -100).OnClick(self, &TestAudio::LoadGame);
}

void BuildGameAudioTest(SceneObject&, UI::Canvas& canvas) {
  AddSoundManager();
  auto& self = canvas.Object().AddComponent<TestGameAudio>();
  for (const char* clip : {"Sounds/Chimes1", "Sounds/ToolTap", "Sounds/WhooshEnter"})
    self.clips.push_back(Audio::Current().Clip(clip));
  UI::Stack& column = UI::AddColumn(canvas, "Buttons").Spacing(30).Size(560, 500);
  AddTextButton(column, "GameMelody", "Melody of games").OnClick(self, &TestGameAudio::PlayGameMelody);
  AddTextButton(column, "MenuMelody", "Melody of menus").OnClick(self, &TestGameAudio::PlayMenuMelody);
  AddTextButton(column, "Sound", "Any sound").OnClick(self, &TestGameAudio::PlayRandomSound);
}

}  // namespace Workshop
