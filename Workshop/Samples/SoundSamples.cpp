#include "Workshop/Samples/SoundSamples.h"

#include "Scene/Scenes.h"
#include "Workshop/Services/Collections.h"
#include "Workshop/Sound/BackgroundMusic.h"
#include "Workshop/Sound/SoundEffect.h"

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
void TestGameAudio::PlayNextVoice() {
  const char* voices[] = {"Music/MenuDefault", "Sounds/MascotHello"};
  SoundEffect::PlayVoice(*_controller, Audio::Current().Clip(voices[_nextVoice++ % std::size(voices)]));
}
void TestGameAudio::PlayLoop() { SoundEffect::PlaySound(*_controller, clips.front(), 1, true); }
void TestGameAudio::SwitchMelody() {
  if (_controller->IsMusicClipCodePlaying(_melody)) return SoundEffect::StopMusic(*_controller, _melody);
  _melody = SoundEffect::PlayMusic(*_controller, Audio::Current().Clip(GameMelody));
}
void TestGameAudio::BeSilent() {
  SoundEffect::StopAllVoice(*_controller);
  SoundEffect::StopAllSounds(*_controller);
  SoundEffect::StopMusic(*_controller, _melody);
}
void TestGameAudio::EnableSound(bool isOn) { SoundEffect::MuteSound(*_controller, isOn); }
void TestGameAudio::EnableMusic(bool isOn) { SoundEffect::MuteMusic(*_controller, isOn); }
void TestGameAudio::OnDestroyed() {
  BackgroundMusic::PauseAllBackgroundMusics();
  if (_controller) BeSilent();
}

void BuildAudioTest(SceneObject&, UI::Canvas& canvas) {
  AddSoundManager();
  auto& self = canvas.Object().AddComponent<TestAudio>();
  AddTextButton(canvas, "MenuMelody", "Melody of menus").At(0, 100).OnClick(self, &TestAudio::PlayMenuMelody);
  AddTextButton(canvas, "Game", "On to a game").At(0, -100).OnClick(self, &TestAudio::LoadGame);
}

namespace {

void AddChannelSwitches(UI::Canvas& canvas, TestGameAudio& self) {
  const auto& controller = *AudioManager::audioController();
  UI::Toggle& sound = AddSwitch(canvas, "SoundSwitch", "Sounds").Dock(UI::Bottom).At(-520, 60);
  sound.SetSilently(controller.IsSoundEnabled());
  sound.changed.Add(self, &TestGameAudio::EnableSound);
  UI::Toggle& music = AddSwitch(canvas, "MusicSwitch", "Music").Dock(UI::Bottom).At(120, 60);
  music.SetSilently(controller.IsMusicEnabled());
  music.changed.Add(self, &TestGameAudio::EnableMusic);
}

void AddSoundEffects(UI::Canvas& canvas, TestGameAudio& self) {
  UI::Stack& column = UI::AddColumn(canvas, "Effects").Spacing(30).At(320, 0).Size(560, 660);
  AddTextButton(column, "Voice", "A voice, ended by the next").OnClick(self, &TestGameAudio::PlayNextVoice);
  AddTextButton(column, "Loop", "A sound without an end").OnClick(self, &TestGameAudio::PlayLoop);
  AddTextButton(column, "Melody", "A melody, on or off").OnClick(self, &TestGameAudio::SwitchMelody);
  AddTextButton(column, "Silence", "Silence").OnClick(self, &TestGameAudio::BeSilent);
  AddChannelSwitches(canvas, self);
}

}  // namespace

void BuildGameAudioTest(SceneObject&, UI::Canvas& canvas) {
  AddSoundManager();
  auto& self = canvas.Object().AddComponent<TestGameAudio>();
  for (const char* clip : {"Sounds/Chimes1", "Sounds/ToolTap", "Sounds/WhooshEnter"})
    self.clips.push_back(Audio::Current().Clip(clip));
  UI::Stack& column = UI::AddColumn(canvas, "Buttons").Spacing(30).At(-320, 0).Size(560, 500);
  AddTextButton(column, "GameMelody", "Melody of games").OnClick(self, &TestGameAudio::PlayGameMelody);
  AddTextButton(column, "MenuMelody", "Melody of menus").OnClick(self, &TestGameAudio::PlayMenuMelody);
  AddTextButton(column, "Sound", "Any sound").OnClick(self, &TestGameAudio::PlayRandomSound);
  AddSoundEffects(canvas, self);
}

}  // namespace Workshop
