#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "Assets/AssetKind.h"

namespace Engine {

// A decoded sound, ready to be mixed.
struct SoundClip {
  static constexpr int Rate = 48000;

  std::string name;
  int channels = 1;  // 1 or 2
  std::vector<std::int16_t> samples;

  std::size_t Frames() const { return samples.size() / std::size_t(channels); }
  double Seconds() const { return double(Frames()) / Rate; }
};

// From the bytes of an OGG or WAV file; any thread. A failure names the clip.
std::shared_ptr<SoundClip> DecodeSound(std::span<const std::uint8_t> file, const std::string& name);

const AssetKind<SoundClip>& KindOf(std::type_identity<SoundClip>);

}  // namespace Engine
