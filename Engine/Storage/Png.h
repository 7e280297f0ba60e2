#pragma once
#include <optional>

#include "Core/Maths.h"
#include "Storage/Image.h"

namespace Engine {

enum class PngDepth { Bits8, Bits16 };

// Quick rather than small: about 60 ms for a whole canvas, so on a worker thread. DecodeImage reads it back
// bit for bit, at either depth.
Bytes EncodePng(const Image& image, PngDepth depth = PngDepth::Bits8);
// RGBA also when the file has no transparency.
Image DecodePngWithAlpha(ByteView file);
// Without decoding the picture; none when this isn't one.
std::optional<Vec2> PixelSizeOfPng(ByteView file);
// The same only for one that is neither cut nor damaged, by its checksums.
std::optional<Vec2> PixelSizeOfWholePng(ByteView file);

}  // namespace Engine
