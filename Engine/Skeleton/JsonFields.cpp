#include "Skeleton/JsonFields.h"

#include "Core/ColorText.h"
#include "Storage/Json.h"

namespace Engine::SkeletonJson {
namespace {

constexpr double LargestNumber = 1e7;

const JsonValue* Find(const JsonValue& object, const char* name) {
  if (!object.Is<JsonValue::Object>()) Detail::FailType(object, "an object");
  const auto* value = object.Find(name);
  return value && !value->IsNull() ? value : nullptr;
}

template <class T>
const T& As(const JsonValue& value, const char* expected) {
  const auto* typed = value.As<T>();
  if (!typed) Detail::FailType(value, expected);
  return *typed;
}

float NumberOf(const JsonValue& value) {
  const double number = Detail::ReadNumber(value);
  if (!(std::abs(number) <= LargestNumber)) Detail::FailType(value, "a smaller number");
  return float(number);
}

}  // namespace

float Number(const JsonValue& object, const char* name, float fallback) {
  const auto* value = Find(object, name);
  return value ? NumberOf(*value) : fallback;
}

int Whole(const JsonValue& object, const char* name, int fallback) {
  return int(Number(object, name, float(fallback)));
}

bool Flag(const JsonValue& object, const char* name, bool fallback) {
  const auto* value = Find(object, name);
  return value ? Detail::ReadBool(*value) : fallback;
}

std::string Text(const JsonValue& object, const char* name, const std::string& fallback) {
  const auto* value = Find(object, name);
  return value ? As<std::string>(*value, "text") : fallback;
}

std::string RequiredText(const JsonValue& object, const char* name) {
  if (!Find(object, name)) throw Failure("member \"" + std::string(name) + "\" is missing");
  return Text(object, name);
}

Color ColorOf(const JsonValue& object, const char* name, Color fallback) {
  const auto* value = Find(object, name);
  if (!value) return fallback;
  const auto color = TryReadColor(As<std::string>(*value, "a colour"));
  if (!color) Detail::FailType(*value, "a colour");
  return *color;
}

std::vector<float> Numbers(const JsonValue& object, const char* name) {
  std::vector<float> numbers;
  for (const auto& value : List(object, name)) numbers.push_back(NumberOf(value));
  return numbers;
}

const JsonValue::Array& Elements(const JsonValue& list) { return As<JsonValue::Array>(list, "a list"); }
const JsonValue::Object& Members(const JsonValue& object) {
  return As<JsonValue::Object>(object, "an object");
}

const JsonValue::Array& List(const JsonValue& object, const char* name) {
  static const JsonValue::Array none;
  const auto* value = Find(object, name);
  return value ? Elements(*value) : none;
}

const JsonValue::Object& Members(const JsonValue& object, const char* name) {
  static const JsonValue::Object none;
  const auto* value = Find(object, name);
  return value ? Members(*value) : none;
}

}  // namespace Engine::SkeletonJson
