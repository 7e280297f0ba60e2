#include "Workshop/Samples/SoundSamples.h"

#include "Async/Waits.h"
#include "Core/Time.h"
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
  _controller->StopPlayingClip(_walker);
  BackgroundMusic::PauseAllBackgroundMusics();
}
// From far on the left to far on the right, past the listener.
Task<> TestGameAudio::WalkPast() {
  constexpr float Far = 6, UnitsASecond = 3;
  if (_controller->IsAudioClipCodePlaying(_walker)) co_return;
  _controller->SetAudioListenerToPosition({});
  const int walker = _walker = _controller->PlayAudioClip3D(clips.front(), {-Far, 0, 0}, Far, 1, true);
  for (float x = -Far; x < Far && _controller->IsAudioClipCodePlaying(walker);
       x += UnitsASecond * Time::Delta()) {
    _controller->SetSourcePositionTo(walker, {x, 0, 0});
    co_await NextFrame(Lifetime());
  }
  _controller->StopPlayingClip(walker);
}
void TestGameAudio::EnableSound(bool isOn) { SoundEffect::EnableSound(*_controller, isOn); }
void TestGameAudio::EnableMusic(bool isOn) { SoundEffect::EnableMusic(*_controller, isOn); }
void TestGameAudio::OnDestroyed() {
  if (_controller) BeSilent();
}

void BuildAudioTest(SceneObject&, UI::Canvas& canvas) {
  AddSoundManager();
  auto& self = canvas.Object().AddComponent<TestAudio>();
  AddTextButton(canvas, "MenuMelody", "Melody of menus").At(0, 100).OnClick(self, &TestAudio::PlayMenuMelody);
  AddTextButton(canvas, "Game", "On to a game").At(0, -100).OnClick(self, &TestAudio::LoadGame);
}

namespace {

UI::Toggle& AddChannelSwitch(UI::Canvas& canvas, const std::string& name, float x, bool isOn) {
  UI::Toggle& toggle = AddSwitch(canvas, name + "Switch", name).Dock(UI::Bottom).At(x, 60);
  toggle.SetSilently(isOn);
  return toggle;
}

UI::Slider& AddVolume(UI::Canvas& canvas, const std::string& name, float x, float volume) {
  UI::Slider& slider = UI::AddSlider(canvas, name + "Volume").Dock(UI::Bottom).At(x, 90).Width(260);
  slider.SetSilently(volume);
  return slider;
}

void AddChannels(UI::Canvas& canvas, TestGameAudio& self) {
  const auto& controller = *AudioManager::audioController();
  AddChannelSwitch(canvas, "Sounds", -610, controller.IsSoundEnabled())
      .changed.Add(self, &TestGameAudio::EnableSound);
  AddVolume(canvas, "Sounds", -200, controller.SoundVolume())
      .changed.Add({self, &BackgroundMusic::SoundVolume});
  AddChannelSwitch(canvas, "Music", 110, controller.IsMusicEnabled())
      .changed.Add(self, &TestGameAudio::EnableMusic);
  AddVolume(canvas, "Music", 520, controller.MusicVolume()).changed.Add({self, &BackgroundMusic::SetVolume});
}

void AddSoundEffects(UI::Canvas& canvas, TestGameAudio& self) {
  UI::Stack& column = UI::AddColumn(canvas, "Effects").Spacing(30).At(320, 0).Size(560, 660);
  AddTextButton(column, "Voice", "A voice, ended by the next").OnClick(self, &TestGameAudio::PlayNextVoice);
  AddTextButton(column, "Loop", "A sound without an end").OnClick(self, &TestGameAudio::PlayLoop);
  AddTextButton(column, "Melody", "A melody, on or off").OnClick(self, &TestGameAudio::SwitchMelody);
  AddTextButton(column, "Silence", "Silence").OnClick(self, &TestGameAudio::BeSilent);
  AddChannels(canvas, self);
}

}  // namespace

void BuildGameAudioTest(SceneObject&, UI::Canvas& canvas) {
  AddSoundManager();
  auto& self = canvas.Object().AddComponent<TestGameAudio>();
  for (const char* clip : {"Sounds/Chimes1", "Sounds/ToolTap", "Sounds/WhooshEnter"})
    self.clips.push_back(Audio::Current().Clip(clip));
  UI::Stack& column = UI::AddColumn(canvas, "Buttons").Spacing(30).At(-320, 0).Size(560, 660);
  AddTextButton(column, "GameMelody", "Melody of games").OnClick(self, &TestGameAudio::PlayGameMelody);
  AddTextButton(column, "MenuMelody", "Melody of menus").OnClick(self, &TestGameAudio::PlayMenuMelody);
  AddTextButton(column, "Sound", "Any sound").OnClick(self, &TestGameAudio::PlayRandomSound);
  AddTextButton(column, "Walker", "A sound that walks past").OnClick(self, &TestGameAudio::WalkPast);
  AddSoundEffects(canvas, self);
}

}  // namespace Workshop
