#include "App/Onboarding/ReminderIntervals.h"

#include <charconv>
#include <optional>
#include <sstream>

#include "Core/Log.h"

namespace App::Onboarding {
namespace {

std::vector<std::string> SplitAtDots(const std::string& text) {
  std::vector<std::string> parts;
  std::istringstream stream(text + ".");
  for (std::string part; std::getline(stream, part, '.');) parts.push_back(part);
  return parts;
}

std::optional<std::int32_t> ReadNumber(const std::string& text) {
  std::int32_t number = 0;
  const char* end = text.data() + text.size();
  const auto [stop, error] = std::from_chars(text.data(), end, number);
  return error == std::errc() && stop == end ? std::optional(number) : std::nullopt;
}

}  // namespace

void ReadInterval(const std::string& text, const std::string& field,
                  Toolkit::NotificationController::TimerStruct& timer) {
  const std::vector<std::string> parts = SplitAtDots(text);
  if (parts.size() != 4) return;
  std::int32_t numbers[4] = {};
  for (std::size_t i = 0; i < 4; ++i) {
    const auto number = ReadNumber(parts[i]);
    if (!number) return Engine::Log::Info("not correct entry " + field);
    numbers[i] = *number;
  }
  timer = {numbers[0], numbers[1], numbers[2], numbers[3]};
}

}  // namespace App::Onboarding
