#pragma once
#include <cstdint>

#include "App/Preferences/BaseSavedPrefsValue.h"
#include "Core/Maths.h"

namespace App {

class BoolSavedPrefsValue : public BaseSavedPrefsValue<bool> {
 public:
  using BaseSavedPrefsValue::BaseSavedPrefsValue;
  operator bool() const { return Value(); }  // NOLINT: it stands for its value
  std::string ToString() const override { return Value() ? "True" : "False"; }

 protected:
  bool GetValue() const override;
  void SetValue(const bool& value) override;
};

class StringSavedPrefsValue : public BaseSavedPrefsValue<std::string> {
 public:
  using BaseSavedPrefsValue::BaseSavedPrefsValue;
  std::string ToString() const override { return Value(); }

 protected:
  std::string GetValue() const override;
  void SetValue(const std::string& value) override;
};

template <class T>
class NumberSavedPrefsValue : public BaseSavedPrefsValue<T> {
 public:
  using BaseSavedPrefsValue<T>::BaseSavedPrefsValue;
  Engine::Event<T, T, T> OnValueChanged3;  // old, new, difference

 protected:
  void SendEvents(const T& oldValue, const T& newValue) override {
    BaseSavedPrefsValue<T>::SendEvents(oldValue, newValue);
    OnValueChanged3(oldValue, newValue, newValue - oldValue);
  }
};

class IntSavedPrefsValue : public NumberSavedPrefsValue<std::int32_t> {
 public:
  using NumberSavedPrefsValue::NumberSavedPrefsValue;
  operator std::int32_t() const { return Value(); }  // NOLINT: it stands for its value
  std::string ToString() const override { return std::to_string(Value()); }

 protected:
  std::int32_t GetValue() const override;
  void SetValue(const std::int32_t& value) override;
};

class FloatSavedPrefsValue : public NumberSavedPrefsValue<float> {
 public:
  using NumberSavedPrefsValue::NumberSavedPrefsValue;
  std::string ToString() const override;

 protected:
  float GetValue() const override;
  void SetValue(const float& value) override;
};

// A place that a list was scrolled to, as two values of its own. Until one is stored it reads as 0, 0; the
// default only comes with a reset.
class Vector2SavedPrefsValue : public BaseSavedPrefsValue<Engine::Vec2> {
 public:
  Vector2SavedPrefsValue(const std::string& scrollName, Engine::Vec2 defaultValue);

  FloatSavedPrefsValue PositionX, PositionY;
  std::string ToString() const override;

 protected:
  Engine::Vec2 GetValue() const override { return {PositionX.Value(), PositionY.Value()}; }
  void SetValue(const Engine::Vec2& value) override;
};

}  // namespace App
