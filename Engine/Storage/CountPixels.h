#pragma once
#include <cstddef>
#include <optional>

#include "Storage/Bytes.h"

namespace Engine {

// Of a PNG or JPEG file, as its head tells it: no memory is taken for them. None for anything else.
std::optional<std::size_t> CountPixels(ByteView file);

}  // namespace Engine
