#pragma once
#include <cstdint>
#include <utility>

#include "Core/Event.h"
#include "Core/Tracked.h"

namespace App::Characters {

// A value that screens share by name: SettingsAssets::Get<IntVariable>("Steps"). Listeners hear of every
// SetValue, also of one that changes nothing.
class Variable : public Engine::Tracked {
 public:
  bool manualMode = false;  // while true, SetValue does nothing
  Engine::Event<> onUpdate;

  void InvokeUpdate() const { onUpdate(); }
};

template <class T>
class ValueVariable : public Variable {
 public:
  explicit ValueVariable(T value = {}) : _value(std::move(value)) {}

  const T& Value() const { return _value; }
  void SetValue(T value) {
    if (manualMode) return;
    _value = std::move(value);
    InvokeUpdate();
  }
  void SetValue(const ValueVariable& other) { SetValue(other._value); }

 private:
  T _value;
};

template <class T>
class NumberVariable : public ValueVariable<T> {
 public:
  using ValueVariable<T>::ValueVariable;
  void ApplyChange(T amount) { this->SetValue(this->Value() + amount); }
  void ApplyChange(const NumberVariable& other) { ApplyChange(other.Value()); }
};

using IntVariable = NumberVariable<std::int32_t>;

}  // namespace App::Characters
