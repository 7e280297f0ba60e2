#pragma once
#include <optional>

#include "Core/Failure.h"
#include "Storage/Image.h"

// Shared by the readers of the picture formats.
namespace Engine::Detail {

Image DecodePng(ByteView file);
Image DecodeJpeg(ByteView file);
std::optional<std::size_t> CountJpegPixels(ByteView file);

// Refuses what claims to be far larger than a file of this size can hold, before memory is taken for it.
void CheckSize(std::size_t width, std::size_t height, std::size_t fileSize);

}  // namespace Engine::Detail
