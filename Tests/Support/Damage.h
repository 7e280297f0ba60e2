#pragma once
#include <cstdint>
#include <functional>
#include <random>
#include <vector>

// Feeds a reader every kind of damaged file: cut anywhere, or with some bits flipped. It may refuse or read
// them; crashes, hangs and huge allocations are what the sanitizers and the time limit catch.
inline void ForEachDamage(const std::vector<std::uint8_t>& sound,
                          const std::function<void(const std::vector<std::uint8_t>&)>& read) {
  const std::size_t step = sound.size() / 200 + 1;
  for (std::size_t size = 0; size < sound.size(); size += step)
    read({sound.begin(), sound.begin() + long(size)});
  std::mt19937 random(1);
  for (int round = 0; round < 2000; ++round) {
    auto damaged = sound;
    for (int flips = 1 + round % 4; flips > 0; --flips)
      damaged[random() % damaged.size()] ^= std::uint8_t(1u << random() % 8);
    read(damaged);
  }
}
