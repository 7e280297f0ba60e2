#pragma once
#include <string>

#include "Core/Event.h"

// Not in a namespace of the folder's name: App::Preferences would hide Engine::Preferences everywhere.
namespace App {

// A small setting in the preferences: read from there on every access, on the disk after every change.
// It holds no value itself, so any number of objects with the same key show the same setting.
template <class T>
class BaseSavedPrefsValue {
 public:
  BaseSavedPrefsValue(std::string key, T defaultValue)
      : SavedPrefsKey(std::move(key)), DefaultValue(std::move(defaultValue)) {}
  virtual ~BaseSavedPrefsValue() = default;

  const std::string SavedPrefsKey;
  const T DefaultValue;

  // Raised by every write, also of an equal value.
  Engine::Event<> OnValueChanged;
  Engine::Event<const T&> OnValueChangedTo;

  T Value() const { return GetValue(); }
  void Value(T value) {
    const T oldValue = GetValue();
    SetValue(value);
    SendEvents(oldValue, value);
  }
  void ResetToDefaultValue() { Value(DefaultValue); }

  virtual std::string ToString() const = 0;

 protected:
  virtual T GetValue() const = 0;
  virtual void SetValue(const T& value) = 0;
  virtual void SendEvents(const T& /*oldValue*/, const T& newValue) {
    OnValueChanged();
    OnValueChangedTo(newValue);
  }
};

}  // namespace App
