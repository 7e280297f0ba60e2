#pragma once
#include "Core/Event.h"
#include "Core/Log.h"
#include "Storage/Preferences.h"
#include "Toolkit/Sound/SavedRecord.h"

namespace Toolkit {

// A value that is saved whenever it is set. T is bool or float.
template <class T>
class SavableValue {
 public:
  SavableValue(std::string savedPrefsPath, T defaultValue)
      : savedPrefsPath_(std::move(savedPrefsPath)), value_(defaultValue), prevValue_(defaultValue) {
    if (savedPrefsPath_.empty()) throw Engine::Failure("empty savedPrefsPath in savebleValue");
    Load();
  }

  T Value() const { return value_; }
  T PrevValue() const { return prevValue_; }
  void SetValue(T value) {
    prevValue_ = std::exchange(value_, value);
    Save();
    OnChanged();
  }

  Engine::Event<> OnChanged;

 private:
  void Load() {
    const Engine::Preferences& preferences = Engine::Preferences::Current();
    if (!preferences.Has(savedPrefsPath_)) return Save();
    std::optional<T> saved;
    SavedRecord::Read(preferences.GetString(savedPrefsPath_), saved);
    if (!saved) Engine::Log::Warning("What was saved as " + savedPrefsPath_ + " can't be read");
    value_ = saved.value_or(value_);
  }
  void Save() const { Engine::Preferences::Current().SetString(savedPrefsPath_, SavedRecord::Write(value_)); }

  std::string savedPrefsPath_;
  T value_, prevValue_;
};

}  // namespace Toolkit
