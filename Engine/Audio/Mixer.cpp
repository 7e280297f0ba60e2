#include "Audio/Mixer.h"

#include <algorithm>

#include "Audio/VoiceState.h"
#include "Core/Failure.h"

namespace Engine {

MixerGroup& Mixer::AddGroup(std::string name, MixerGroup* parent) {
  const std::lock_guard lock(*lock_);
  return groups_.emplace_back(*this, std::move(name), parent);
}

std::vector<MixerGroup*> Mixer::Groups() {
  std::vector<MixerGroup*> groups;
  groups.reserve(groups_.size());
  for (MixerGroup& group : groups_) groups.push_back(&group);
  return groups;
}

MixerGroup* Mixer::FindGroup(const std::string& name) {
  const auto found = std::find_if(groups_.begin(), groups_.end(),
                                  [&](const MixerGroup& group) { return group.Name() == name; });
  return found == groups_.end() ? nullptr : &*found;
}

bool Mixer::GetFloat(const std::string& name, float& value) const {
  const auto found = parameters_.find(name);
  if (found == parameters_.end()) return false;
  value = *found->second;
  return true;
}

bool Mixer::SetFloat(const std::string& name, float value) {
  const auto found = parameters_.find(name);
  if (found == parameters_.end()) return false;
  const std::lock_guard lock(*lock_);
  *found->second = value;
  return true;
}

Voice Mixer::Play(std::shared_ptr<const SoundClip> clip, const VoiceOptions& options) {
  if (!clip || clip->Frames() == 0) throw Failure("a sound without samples can't be played");
  auto voice = std::make_shared<Detail::VoiceState>(lock_, std::move(clip), options);
  if (options.fadeIn > 0) {
    voice->fade = 0;
    voice->fadeStep = 1 / (options.fadeIn * SoundClip::Rate);
  }
  const std::lock_guard lock(*lock_);
  voices_.push_back(voice);
  return Voice(std::move(voice));
}

int Mixer::PlayingVoices() const {
  const std::lock_guard lock(*lock_);
  return int(
      std::count_if(voices_.begin(), voices_.end(), [](const auto& voice) { return !voice->hasEnded; }));
}

void Mixer::Mix(float* output, int frames) {
  const std::lock_guard lock(*lock_);
  for (int done = 0; done < frames; done += LongestBlock)
    MixBlock(output + std::ptrdiff_t{2} * done, std::min(LongestBlock, frames - done));
  std::erase_if(voices_, [](const auto& voice) { return voice->hasEnded; });
}

void Mixer::MixBlock(float* output, int frames) {
  const auto size = std::size_t(frames) * 2;
  std::fill_n(output, size, 0.0f);
  for (MixerGroup& group : groups_) group.sum_.assign(size, 0.0f);
  for (const auto& voice : voices_)
    voice->MixInto(voice->options.group ? voice->options.group->sum_.data() : output, frames);
  for (auto group = groups_.rbegin(); group != groups_.rend(); ++group)
    group->MixInto(group->parent_ ? group->parent_->sum_.data() : output, frames);
  for (std::size_t i = 0; i < size; ++i) output[i] = std::clamp(output[i], -1.0f, 1.0f);
}

}  // namespace Engine
