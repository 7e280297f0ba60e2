#pragma once
#include <cstdint>
#include <random>

namespace Engine {

// Numbers that repeat from the same seed, on every machine.
class Random {
 public:
  explicit Random(std::uint64_t seed = std::random_device{}()) : engine_(seed) {}

  void Seed(std::uint64_t seed) { engine_.seed(seed); }
  // For somebody with a row of numbers of its own.
  Random Another() { return Random(engine_()); }
  // From min up to, without, max; min when both are equal.
  int Range(int min, int max) {
    if (max <= min) return min;
    return min + int(engine_() % std::uint64_t(std::int64_t(max) - min));
  }
  // Both ends included.
  float Range(float min, float max) { return min + (max - min) * Value(); }
  // 0 to 1, both included.
  float Value() { return float(double(engine_() >> 11) / double((std::uint64_t{1} << 53) - 1)); }

 private:
  std::mt19937_64 engine_;
};

}  // namespace Engine
