#include "Wav.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <stdexcept>
#include <string>

namespace Synth {
namespace {

constexpr uint32_t Channels = 2;
constexpr uint32_t SampleBytes = 3;
constexpr uint32_t HeaderBytes = 36;

void Put(std::string& bytes, uint32_t value, uint32_t size) {
  for (uint32_t i = 0; i < size; ++i) bytes.push_back(static_cast<char>(value >> (8 * i)));
}

void PutSample(std::string& bytes, float sample) {
  const double whole = std::round(std::clamp(static_cast<double>(sample), -1.0, 1.0) * 8388607);
  Put(bytes, static_cast<uint32_t>(static_cast<int32_t>(whole)), SampleBytes);
}

std::string Header(uint32_t dataBytes) {
  const uint32_t rate = static_cast<uint32_t>(SampleRate);
  std::string bytes = "RIFF";
  Put(bytes, HeaderBytes + dataBytes, 4);
  bytes += "WAVEfmt ";
  Put(bytes, 16, 4);
  Put(bytes, 1, 2);  // plain samples
  Put(bytes, Channels, 2);
  Put(bytes, rate, 4);
  Put(bytes, rate * Channels * SampleBytes, 4);
  Put(bytes, Channels * SampleBytes, 2);
  Put(bytes, 8 * SampleBytes, 2);
  bytes += "data";
  Put(bytes, dataBytes, 4);
  return bytes;
}

}  // namespace

void WriteWav(const Stereo& sound, const std::filesystem::path& path) {
  std::string bytes = Header(static_cast<uint32_t>(sound.left.size()) * Channels * SampleBytes);
  for (size_t i = 0; i < sound.left.size(); ++i) {
    PutSample(bytes, sound.left[i]);
    PutSample(bytes, sound.right[i]);
  }
  std::ofstream file(path, std::ios::binary);
  file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  file.close();
  if (!file) throw std::runtime_error("cannot write " + path.string());
}

}  // namespace Synth
