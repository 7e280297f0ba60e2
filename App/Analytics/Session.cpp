#include "App/Analytics/Session.h"

#include <ctime>

#include "Core/Time.h"
#include "Storage/Preferences.h"

namespace App::Analytics {

std::int64_t LocalTicks() {
  constexpr Ticks Year1970{621'355'968'000'000'000};
  const auto now = Engine::Time::UtcNow();
  const std::time_t seconds = std::chrono::system_clock::to_time_t(now);
  std::tm local{};
  localtime_r(&seconds, &local);
  const auto sinceYear1970 = std::chrono::floor<Ticks>(now.time_since_epoch());
  return (Year1970 + sinceYear1970 + std::chrono::seconds(local.tm_gmtoff)).count();
}

void SaveSessionEnd() {
  Engine::Preferences::Current().SetString(SessionEndKey, std::to_string(LocalTicks()));
}

}  // namespace App::Analytics
