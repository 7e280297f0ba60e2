#include "Workshop/Sound/AudioController.h"

#include <algorithm>

#include "Core/Log.h"
#include "Core/Random.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"

namespace Workshop {

using namespace Engine;

namespace {

constexpr float LeastDistance = 0.4f;  // nearer ones aren't louder

std::string KeyOf(const char* value) { return std::string("SoundManager.Audio.AudioController.") + value; }

AudioPresenter& FindOrAddPresenter() {
  SceneObject* object = Scenes::Current().Find("AUDIO");
  if (!object) {
    Log::Info("AUDIO NOT FOUND");
    object = &Scenes::Current().Persistent().AddChild("AUDIO");
  }
  AudioPresenter* presenter = object->GetComponent<AudioPresenter>();
  return presenter ? *presenter : object->AddComponent<AudioPresenter>();
}

}  // namespace

void AudioPresenter::OnCreated() { Scenes::Current().KeepAcrossScenes(Object()); }

AudioController::AudioController()
    : _sound{{KeyOf("soundEnabled"), true}, {KeyOf("soundVolume"), 1}},
      _music{{KeyOf("musicEnabled"), true}, {KeyOf("musicVolume"), 1}},
      _presenter(FindOrAddPresenter()) {
  if (const Camera* camera = Camera::Main()) _presenter->audioListener = camera->Place().Position();
}

int AudioController::PlayMusicClip(const AudioClip& clip, float volumeProportion) {
  Log::Info("musicVolume.Value: " + std::to_string(MusicVolume()));
  return Play(clip, {.isMusic = true, .requestedVolume = volumeProportion}, true);
}

int AudioController::PlayAudioClip2D(const AudioClip& clip, float volumeProportion, bool looped) {
  return Play(clip, {.requestedVolume = volumeProportion}, looped);
}

int AudioController::PlayAudioClip3D(const AudioClip& clip, Vec3 position, float maxSoundDistance,
                                     float volumeProportion, bool looped) {
  const float pitch = 1 + OfRun<Random>().Range(-0.1f, 0.1f);
  return Play(clip,
              {.is3Dsound = true,
               .requestedVolume = volumeProportion,
               .sourceRequestedPos = position,
               .maxDistance = maxSoundDistance},
              looped, pitch);
}

int AudioController::Play(const AudioClip& clip, AudioSourceData source, bool looped, float pitch) {
  std::erase_if(_sourceMedia,
                [](const auto& entry) { return !entry.second.onPause && !entry.second.source.IsPlaying(); });
  source.requestedVolume = Clamp01(source.requestedVolume);
  Audio& audio = Audio::Current();
  const VoiceOptions options{.volume = VolumeOf(source),
                             .pitch = pitch,
                             .pan = PanOf(source),
                             .loop = looped,
                             .group = audio.GetMixer().FindGroup(source.isMusic ? "Music" : "SFX")};
  source.source = audio.Play(clip, options);
  _sourceMedia.emplace(++_audioCodeIndex, std::move(source));
  return _audioCodeIndex;
}

AudioController::AudioSourceData* AudioController::Find(int audioCode) {
  const auto found = _sourceMedia.find(audioCode);
  return found == _sourceMedia.end() ? nullptr : &found->second;
}

void AudioController::StopPlayingClip(int audioCode) {
  if (AudioSourceData* source = Find(audioCode)) source->source.Stop();
  _sourceMedia.erase(audioCode);
}

void AudioController::PausePlayingClip(int audioCode) {
  AudioSourceData* source = Find(audioCode);
  if (!source) return;
  source->source.Pause();
  source->onPause = true;
}

void AudioController::ResumeClipIfInPause(int audioCode) {
  AudioSourceData* source = Find(audioCode);
  if (!source) return;
  source->source.Resume();
  source->onPause = false;
}

bool AudioController::IsAudioClipCodePlaying(int audioCode) const {
  const auto found = _sourceMedia.find(audioCode);
  return found != _sourceMedia.end() && !found->second.onPause && found->second.source.IsPlaying();
}

// The further away the softer, and nothing beyond the greatest distance gets any softer.
float AudioController::VolumeOf(const AudioSourceData& source) const {
  const float volume = source.requestedVolume * ChannelOf(source).Gain();
  if (!source.is3Dsound || !_presenter) return volume;
  const float distance = (source.sourceRequestedPos - _presenter->audioListener).Length();
  return volume * LeastDistance / std::max(LeastDistance, std::min(distance, source.maxDistance));
}

float AudioController::PanOf(const AudioSourceData& source) const {
  if (!source.is3Dsound || !_presenter) return 0;
  const Vec3 way = source.sourceRequestedPos - _presenter->audioListener;
  return way.x / std::max(LeastDistance, way.Length());
}

void AudioController::Refresh(AudioSourceData& source) {
  source.source.SetVolume(VolumeOf(source));
  source.source.SetPan(PanOf(source));
}

void AudioController::RefreshAll() {
  for (auto& [code, source] : _sourceMedia) Refresh(source);
}

void AudioController::SetAudioListenerToPosition(Vec3 position) {
  if (!_presenter) return;
  _presenter->audioListener = position;
  RefreshAll();
}

void AudioController::SetSourcePositionTo(int audioCode, Vec3 destinationPos) {
  AudioSourceData* source = Find(audioCode);
  if (!source) return;
  if (!source->is3Dsound) return Log::Error("try control 2d sound as 3d sound");
  source->sourceRequestedPos = destinationPos;
  Refresh(*source);
}

void AudioController::SetSoundEnabled(bool isEnable) {
  if (isEnable == IsSoundEnabled()) return;
  _sound.isEnabled.SetValue(isEnable);
  RefreshAll();
}
void AudioController::SetMusicEnabled(bool isEnabled) {
  if (isEnabled == IsMusicEnabled()) return;
  _music.isEnabled.SetValue(isEnabled);
  RefreshAll();
}
void AudioController::SetSoundVolume(float volume) {
  _sound.volume.SetValue(Clamp01(volume));
  RefreshAll();
}
void AudioController::SetMusicVolume(float volume) {
  _music.volume.SetValue(Clamp01(volume));
  RefreshAll();
}

void AudioController::Dispose() {
  for (auto& [code, source] : _sourceMedia) source.source.Stop();
  _sourceMedia.clear();
  if (_presenter) _presenter->Object().Destroy();
  _presenter = nullptr;
}

}  // namespace Workshop
