#pragma once
#include <cstddef>

#include "Async/Task.h"

namespace Engine {

// Whoever takes so many bytes right after this has no fault to wait for (see WarmRoom).
Task<> MakeRoom(std::size_t bytes);

}  // namespace Engine
