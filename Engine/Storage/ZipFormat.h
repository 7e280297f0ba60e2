#pragma once
#include <cstdint>

// What the archive's records begin with and how long they are without their names.
namespace Engine::ZipFormat {

constexpr std::uint32_t LocalSignature = 0x04034b50, EntrySignature = 0x02014b50, EndSignature = 0x06054b50;
constexpr std::size_t LocalSize = 30, EntrySize = 46, EndSize = 22;
constexpr int Stored = 0, Deflated = 8;
constexpr std::uint32_t Utf8Names = 1 << 11;
constexpr std::uint32_t FirstDate = (1 << 5) | 1;  // 1 January 1980: equal content makes equal archives

}  // namespace Engine::ZipFormat
