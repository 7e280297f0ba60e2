#include "Audio/SoundClip.h"

#include <SDL.h>
#define STB_VORBIS_HEADER_ONLY
#include <stb/stb_vorbis.h>

#include <cstdlib>

#include "Core/Failure.h"

namespace Engine {
namespace {

struct Pcm {
  int rate = 0, channels = 0;
  std::vector<std::int16_t> samples;
};

bool IsOgg(std::span<const std::uint8_t> file) { return file.size() > 4 && file[0] == 'O' && file[1] == 'g'; }

Pcm DecodeOgg(std::span<const std::uint8_t> file, const std::string& name) {
  Pcm pcm;
  short* decoded = nullptr;
  const int frames =
      stb_vorbis_decode_memory(file.data(), int(file.size()), &pcm.channels, &pcm.rate, &decoded);
  if (frames <= 0) {
    std::free(decoded);
    throw Failure("this sound can't be read: " + name);
  }
  pcm.samples.assign(decoded, decoded + std::size_t(frames) * std::size_t(pcm.channels));
  std::free(decoded);
  return pcm;
}

Pcm DecodeWav(std::span<const std::uint8_t> file, const std::string& name) {
  SDL_AudioSpec spec{};
  Uint8* bytes = nullptr;
  Uint32 size = 0;
  if (!SDL_LoadWAV_RW(SDL_RWFromConstMem(file.data(), int(file.size())), 1, &spec, &bytes, &size))
    throw Failure("this sound can't be read: " + name);
  Pcm pcm{spec.freq, spec.channels, {}};
  if (spec.format == AUDIO_S16LSB) {
    const auto* samples = reinterpret_cast<const std::int16_t*>(bytes);
    pcm.samples.assign(samples, samples + size / sizeof(std::int16_t));
  }
  SDL_FreeWAV(bytes);
  if (pcm.samples.empty()) throw Failure("this sound has no 16-bit samples: " + name);
  return pcm;
}

}  // namespace

std::shared_ptr<SoundClip> DecodeSound(std::span<const std::uint8_t> file, const std::string& name) {
  Pcm pcm = IsOgg(file) ? DecodeOgg(file, name) : DecodeWav(file, name);
  if (pcm.rate != SoundClip::Rate || pcm.channels > 2)
    throw Failure(name + " has " + std::to_string(pcm.channels) + " channels at " + std::to_string(pcm.rate) +
                  " Hz; one or two at 48000 Hz are played");
  return std::make_shared<SoundClip>(name, pcm.channels, std::move(pcm.samples));
}

const AssetKind<SoundClip>& KindOf(std::type_identity<SoundClip>) {
  static const AssetKind<SoundClip> kind{
      {"", "Sounds", "Music"}, {".ogg", ".wav"}, [](const AssetFiles& files, const std::string& name) {
        return [clip = DecodeSound(files.Read(name), WithoutEnding(ShortName(name)))] { return clip; };
      }};
  return kind;
}

}  // namespace Engine
