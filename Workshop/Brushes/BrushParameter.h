#pragma once
#include <string>

#include "Core/Event.h"

namespace Workshop {

// A value that views and brushes follow.
class BrushParameterBase {
 public:
  explicit BrushParameterBase(std::string displayName) : DisplayName(std::move(displayName)) {}
  const std::string DisplayName;
};

template <class T>
class BrushParameter : public BrushParameterBase {
 public:
  BrushParameter(std::string displayName, T initialValue = {})
      : BrushParameterBase(std::move(displayName)), value_(std::move(initialValue)) {}

  Engine::Event<T> OnValueChanged;

  const T& Value() const { return value_; }
  void SetValue(T value) {
    if (value == value_) return;
    value_ = std::move(value);
    OnValueChanged(value_);
  }

 private:
  T value_;
};

class BrushParameterFloat : public BrushParameter<float> {
 public:
  BrushParameterFloat(std::string displayName, float initialValue, float minValue, float maxValue)
      : BrushParameter(std::move(displayName), initialValue), MinValue(minValue), MaxValue(maxValue) {}
  const float MinValue, MaxValue;  // of its slider
};

}  // namespace Workshop
