#pragma once
#include <cstddef>
#include <string>

#include "Core/Failure.h"

// How much a server may bring, so that no answer fills the memory or the disk.
namespace App::ContentDelivery::Bounds {

constexpr std::size_t DocumentBytes = 1 << 20;
constexpr std::size_t Entries = 300;     // of one list: worlds, apps, pictures, questions
constexpr std::size_t Characters = 900;  // of all worlds or categories together

constexpr std::size_t PictureBytes = 8 << 20;
constexpr std::size_t PicturePixels = 2048 * 2048;
constexpr std::size_t IconPixels = 1024 * 1024;  // a menu has those of all its cards in memory

// Of all pictures of one list or bundle.
constexpr std::size_t BytesInAll = 64 << 20;
constexpr std::size_t PixelsInAll = 40'000'000;

inline void Check(std::size_t count, std::size_t most, const std::string& what) {
  if (count > most)
    throw Engine::Failure(std::to_string(count) + " " + what + " are more than " + std::to_string(most));
}

}  // namespace App::ContentDelivery::Bounds
