#pragma once
#include <chrono>
#include <cstdint>

namespace App::Analytics {

// Local time as it is stored: a ten-millionth of a second each, since the year 1.
using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;
std::int64_t LocalTicks();

// A session ends when the child turns away from the app.
constexpr const char* SessionEndKey = "session-end-time";
void SaveSessionEnd();

}  // namespace App::Analytics
