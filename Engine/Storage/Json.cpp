#include "Storage/Json.h"

#include <array>
#include <charconv>
#include <cmath>

namespace Engine::Detail {

void FailType(const JsonValue& json, const char* expected) {
  throw Failure(std::string("expected ") + expected + ", not " + json.Write().substr(0, 60));
}

void FailMember(std::string_view name, const Failure& why) {
  throw Failure("member \"" + std::string(name) + "\": " + why.what());
}

bool ReadBool(const JsonValue& json) {
  const bool* value = json.As<bool>();
  if (!value) FailType(json, "true or false");
  return *value;
}

double ReadNumber(const JsonValue& json) {
  if (const auto* whole = json.As<std::int64_t>()) return double(*whole);
  const double* value = json.As<double>();
  if (!value) FailType(json, "a number");
  return *value;
}

std::int64_t ReadInteger(const JsonValue& json, std::int64_t min, std::int64_t max) {
  const double number = ReadNumber(json);
  const auto* whole = json.As<std::int64_t>();
  if (!whole && (number != std::floor(number) || std::abs(number) > 9e15)) FailType(json, "a whole number");
  const std::int64_t value = whole ? *whole : std::int64_t(number);
  if (value < min || value > max) FailType(json, "a smaller number");
  return value;
}

double Shortest(float value) {
  if (!std::isfinite(value)) return value;
  std::array<char, 32> text{};
  const auto end = std::to_chars(text.begin(), text.end(), value).ptr;
  double result = 0;
  std::from_chars(text.begin(), end, result);
  return result;
}

}  // namespace Engine::Detail
