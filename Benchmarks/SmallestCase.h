#pragma once
#include <cstdlib>

// The tests run each benchmark's smallest case, so that they notice one that doesn't work any more.
inline bool IsSmallestCase() { return std::getenv("SMALLEST_CASE") != nullptr; }
inline int Repeated(int times) { return IsSmallestCase() ? 1 : times; }
