#include "App/Preferences/SavedPrefsValues.h"

#include <cstdio>

#include "Storage/Preferences.h"

namespace App {
namespace {

using Engine::Preferences;

std::string Write(const char* form, double first, double second = 0) {
  char text[96];
  std::snprintf(text, sizeof(text), form, first, second);
  return text;
}

template <class Setter, class T>
void Store(Setter setter, const std::string& key, const T& value) {
  Preferences& preferences = Preferences::Current();
  (preferences.*setter)(key, value);
  preferences.Save();
}

}  // namespace

bool BoolSavedPrefsValue::GetValue() const {
  return Preferences::Current().GetInt(SavedPrefsKey, DefaultValue ? 1 : 0) == 1;
}
void BoolSavedPrefsValue::SetValue(const bool& value) {
  Store(&Preferences::SetInt, SavedPrefsKey, value ? 1 : 0);
}

std::string StringSavedPrefsValue::GetValue() const {
  return Preferences::Current().GetString(SavedPrefsKey, DefaultValue);
}
void StringSavedPrefsValue::SetValue(const std::string& value) {
  Store(&Preferences::SetString, SavedPrefsKey, value);
}

std::int32_t IntSavedPrefsValue::GetValue() const {
  return Preferences::Current().GetInt(SavedPrefsKey, DefaultValue);
}
void IntSavedPrefsValue::SetValue(const std::int32_t& value) {
  Store(&Preferences::SetInt, SavedPrefsKey, value);
}

float FloatSavedPrefsValue::GetValue() const {
  return Preferences::Current().GetFloat(SavedPrefsKey, DefaultValue);
}
void FloatSavedPrefsValue::SetValue(const float& value) {
  Store(&Preferences::SetFloat, SavedPrefsKey, value);
}
std::string FloatSavedPrefsValue::ToString() const { return Write("%g", double(Value())); }

Vector2SavedPrefsValue::Vector2SavedPrefsValue(const std::string& scrollName, Engine::Vec2 defaultValue)
    : BaseSavedPrefsValue(scrollName, defaultValue),
      PositionX("Scroll " + scrollName + " PositionX", 0),
      PositionY("Scroll " + scrollName + " PositionY", 0) {}

void Vector2SavedPrefsValue::SetValue(const Engine::Vec2& value) {
  PositionX.Value(value.x);
  PositionY.Value(value.y);
}

std::string Vector2SavedPrefsValue::ToString() const {
  const Engine::Vec2 value = Value();
  return Write("(%.2f, %.2f)", double(value.x), double(value.y));
}

}  // namespace App
