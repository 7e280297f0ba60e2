#pragma once
#include "Core/Event.h"
#include "Core/Log.h"
#include "Storage/Preferences.h"
#include "Workshop/Sound/SavedRecord.h"

namespace Workshop {

// A value that is saved whenever it is set. T is bool or float.
template <class T>
class SavableValue {
 public:
  SavableValue(std::string savedPrefsPath, T defaultValue)
      : _savedPrefsPath(std::move(savedPrefsPath)), _value(defaultValue), _prevValue(defaultValue) {
    if (_savedPrefsPath.empty()) throw Engine::Failure("empty savedPrefsPath in savebleValue");
    Load();
  }

  T Value() const { return _value; }
  T PrevValue() const { return _prevValue; }
  void SetValue(T value) {
    _prevValue = std::exchange(_value, value);
    Save();
    onChanged();
  }

  Engine::Event<> onChanged;

 private:
  void Load() {
    const Engine::Preferences& preferences = Engine::Preferences::Current();
    if (!preferences.Has(_savedPrefsPath)) return Save();
    std::optional<T> saved;
    SavedRecord::Read(preferences.GetString(_savedPrefsPath), saved);
    if (!saved) Engine::Log::Warning("What was saved as " + _savedPrefsPath + " can't be read");
    _value = saved.value_or(_value);
  }
  void Save() const { Engine::Preferences::Current().SetString(_savedPrefsPath, SavedRecord::Write(_value)); }

  std::string _savedPrefsPath;
  T _value, _prevValue;
};

}  // namespace Workshop
