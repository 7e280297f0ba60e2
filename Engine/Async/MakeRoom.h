#pragma once
#include <cstddef>

#include "Async/Task.h"

namespace Engine {

// Has a worker prepare memory: an allocation of that size right after this waits for no page faults (see
// WarmRoom). Never fails: if there is too little memory, only a warning is logged.
Task<> MakeRoom(std::size_t bytes);

}  // namespace Engine
