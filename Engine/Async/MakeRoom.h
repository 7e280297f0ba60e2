#pragma once
#include <cstddef>

#include "Async/Task.h"

namespace Engine {

// Whoever takes so many bytes right after this has no fault to wait for (see WarmRoom). A favour, which never
// fails: where it isn't granted, they may still be had.
Task<> MakeRoom(std::size_t bytes);

}  // namespace Engine
