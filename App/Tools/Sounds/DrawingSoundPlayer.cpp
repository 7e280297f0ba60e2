#include "App/Tools/Sounds/DrawingSoundPlayer.h"

#include "Core/Time.h"
#include "Input/Input.h"

namespace App::Tools {

void DrawingSoundPlayer::Tick() {
  if (!isSfxEnabled_) return;
  ToolConfig* config = GetCurrentToolConfig();
  if (gameController_.IsUserDrawing()) {
    wasDrawing_ = true;
    if (config) timerToStop_ = config->SoundStopDelay;
  }
  timerToStop_ -= Time::Delta();
  if (!ShouldBePlaying()) return FallSilent();
  if (config != currentToolConfig_) Play(config);
  for (const auto& sound : activeSounds_) sound->UpdateParameters(motionTracker_.Speed());
}

bool DrawingSoundPlayer::ShouldBePlaying() const {
  return timerToStop_ > 0 && !Game::IsOverInterface(Input::Current().Mouse().position) && wasDrawing_;
}

ToolConfig* DrawingSoundPlayer::GetCurrentToolConfig() const {
  if (!toolDataHolder_.HasCurrentTool()) return nullptr;
  return registryConfig_.GetConfigFor(toolDataHolder_.CurrentToolType());
}

void DrawingSoundPlayer::Play(ToolConfig* config) {
  StopAllSounds();
  currentToolConfig_ = config;
  if (!config) return;
  for (DrawingSoundInfo& sound : config->DrawingSounds) {
    activeSounds_.push_back(std::make_unique<ActiveSoundHandler>(sound, *config));
    activeSounds_.back()->Play();
  }
}

void DrawingSoundPlayer::FallSilent() {
  if (std::exchange(wasDrawing_, false)) motionTracker_.Reset();
  currentToolConfig_ = nullptr;
  StopAllSounds();
}

// The first one found the mixer untouched, so it has to be the last to put it back.
void DrawingSoundPlayer::StopAllSounds() {
  while (!activeSounds_.empty()) activeSounds_.pop_back();
}

void DrawingSoundPlayer::Dispose() {
  StopAllSounds();
  timerToStop_ = 0;
}

void BindOriginalTools(Scope::Builder& builder, ToolRegistryConfig& registryConfig) {
  builder.RegisterInstance(registryConfig);
  builder.Register<DrawingMotionTracker>();
  builder.Register<DrawingSoundPlayer>();
}

}  // namespace App::Tools
