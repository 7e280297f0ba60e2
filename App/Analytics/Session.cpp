#include "App/Analytics/Session.h"

#include <charconv>
#include <ctime>

#include "Core/Time.h"
#include "Storage/Preferences.h"

namespace App::Analytics {
namespace {

using Engine::Preferences;

constexpr const char *EndTimeKey = "session-end-time", *OrientationKey = "orientation";

// Local time as it is stored: a ten-millionth of a second each, since the year 1.
using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;
constexpr Ticks Year1970{621'355'968'000'000'000};

std::int64_t LocalTicks() {
  const auto now = Engine::Time::UtcNow();
  const std::time_t seconds = std::chrono::system_clock::to_time_t(now);
  std::tm local{};
  localtime_r(&seconds, &local);
  const auto sinceYear1970 = std::chrono::floor<Ticks>(now.time_since_epoch());
  return (Year1970 + sinceYear1970 + std::chrono::seconds(local.tm_gmtoff)).count();
}

std::int32_t SecondsBetween(std::int64_t begin, std::int64_t end) {
  return std::int32_t((end - begin) / Ticks::period::den);
}

}  // namespace

void Session::Open() {
  _startTime = LocalTicks();
  const std::string text = Preferences::Current().GetString(EndTimeKey);
  std::int64_t lastEnd = _startTime;
  std::from_chars(text.data(), text.data() + text.size(), lastEnd);
  _start = {_values.SessionCount, SecondsBetween(lastEnd, _startTime),
            Preferences::Current().GetString(OrientationKey)};
}

void Session::Close() {
  const std::int64_t now = LocalTicks();
  Preferences::Current().SetString(EndTimeKey, std::to_string(now));
  _end = {SecondsBetween(_startTime, now)};
}

}  // namespace App::Analytics
