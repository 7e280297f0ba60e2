#include "Room.h"

#include <array>
#include <cmath>
#include <numeric>

namespace Synth {
namespace {

constexpr std::array<size_t, 8> DelayLengths = {1187, 1373, 1559, 1753, 1951, 2203, 2467, 2731};  // primes
constexpr double Darkness = 0.35;

class Delay {
 public:
  Delay(size_t length, double seconds) : line_(length), loss_(std::pow(0.001, Seconds(length) / seconds)) {}

  double Read() {
    damped_ = line_[place_] * (1 - Darkness) + damped_ * Darkness;
    return damped_ * loss_;
  }

  void Write(double value) {
    line_[place_] = value;
    if (++place_ == line_.size()) place_ = 0;
  }

 private:
  std::vector<double> line_;
  size_t place_ = 0;
  double damped_ = 0;
  double loss_;
};

}  // namespace

Stereo Reverberate(const Stereo& dry, double seconds) {
  std::vector<Delay> delays;
  for (size_t length : DelayLengths) delays.emplace_back(length, seconds);
  Stereo wet{Samples(dry.left.size()), Samples(dry.right.size())};
  std::array<double, DelayLengths.size()> echoes{};
  for (size_t i = 0; i < dry.left.size(); ++i) {
    for (size_t d = 0; d < delays.size(); ++d) echoes[d] = delays[d].Read();
    const double shared = std::accumulate(echoes.begin(), echoes.end(), 0.0) / 4;
    for (size_t d = 0; d < delays.size(); ++d) {
      delays[d].Write(echoes[d] - shared + (d % 2 == 0 ? dry.left[i] : dry.right[i]));
    }
    wet.left[i] = static_cast<float>((echoes[0] - echoes[2] + echoes[4] - echoes[6]) / 2);
    wet.right[i] = static_cast<float>((echoes[1] - echoes[3] + echoes[5] - echoes[7]) / 2);
  }
  return wet;
}

}  // namespace Synth
