#include "Audio/SoundClip.h"

#include <SDL.h>
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <array>
#include <cstring>

#include "Core/Failure.h"

namespace Engine {
namespace {

constexpr std::size_t MostSamples = std::size_t{SoundClip::Rate} * 2 * 60 * 10;  // ten minutes

struct Pcm {
  int rate = 0, channels = 0;
  std::vector<std::int16_t> samples;
};

bool IsOgg(std::span<const std::uint8_t> file) { return file.size() > 4 && file[0] == 'O' && file[1] == 'g'; }

// The Vorbis library reads the file through this.
std::size_t ReadRest(void* into, std::size_t size, std::size_t count, void* source) {
  auto& rest = *static_cast<std::span<const std::uint8_t>*>(source);
  const std::size_t bytes = std::min(size * count, rest.size());
  std::copy_n(rest.begin(), bytes, static_cast<std::uint8_t*>(into));
  rest = rest.subspan(bytes);
  return bytes;
}

struct OggFile {
  std::span<const std::uint8_t> rest;
  OggVorbis_File vorbis{};
  bool isOpen = ov_open_callbacks(&rest, &vorbis, nullptr, 0, {ReadRest}) == 0;

  ~OggFile() {
    if (isOpen) ov_clear(&vorbis);
  }
};

// What the file's last page says of its length. Only a hint: the file may be damaged.
std::size_t FramesClaimedBy(std::span<const std::uint8_t> ogg) {
  constexpr std::size_t PlaceInPage = 6;
  const std::size_t page =
      std::string_view(reinterpret_cast<const char*>(ogg.data()), ogg.size()).rfind("OggS");
  std::uint32_t frames = 0;
  if (page == std::string_view::npos || ogg.size() - page < PlaceInPage + sizeof(frames)) return 0;
  std::memcpy(&frames, &ogg[page + PlaceInPage], sizeof(frames));
  return SDL_SwapLE32(frames);
}

Pcm DecodeOgg(std::span<const std::uint8_t> file, const std::string& name) {
  OggFile ogg{file};
  if (!ogg.isOpen) throw Failure("this sound can't be read: " + name);
  const vorbis_info& info = *ov_info(&ogg.vorbis, -1);
  Pcm pcm{int(info.rate), info.channels, {}};
  // If the samples grew step by step, a piece of music would take three times its room.
  pcm.samples.reserve(std::min(FramesClaimedBy(file) * std::size_t(info.channels), MostSamples));
  std::array<std::int16_t, 4096> piece{};
  int part = 0;
  while (const long bytes =
             ov_read(&ogg.vorbis, reinterpret_cast<char*>(piece.data()), sizeof(piece), 0, 2, 1, &part)) {
    if (bytes < 0 || part > 0) throw Failure("this sound is damaged: " + name);
    pcm.samples.insert(pcm.samples.end(), piece.begin(), piece.begin() + bytes / 2);
    if (pcm.samples.size() > MostSamples) throw Failure("this sound is too long: " + name);
  }
  if (pcm.samples.empty()) throw Failure("this sound is empty: " + name);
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
    pcm.samples.assign(samples, samples + size / 2);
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
