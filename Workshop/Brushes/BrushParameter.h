#pragma once
#include <string>

#include "Core/Event.h"

namespace Workshop {

// A value that views and brushes follow.
class BrushParameterBase {
 public:
  explicit BrushParameterBase(std::string displayName) : displayName(std::move(displayName)) {}
  const std::string displayName;
};

template <class T>
class BrushParameter : public BrushParameterBase {
 public:
  BrushParameter(std::string displayName, T initialValue = {})
      : BrushParameterBase(std::move(displayName)), value_(std::move(initialValue)) {}

  Engine::Event<T> onValueChanged;

  const T& Value() const { return value_; }
  void SetValue(T value) {
    if (value == value_) return;
    value_ = std::move(value);
    onValueChanged(value_);
  }

 private:
  T value_;
};

class BrushParameterFloat : public BrushParameter<float> {
 public:
  BrushParameterFloat(std::string displayName, float initialValue, float minValue, float maxValue)
      : BrushParameter(std::move(displayName), initialValue), minValue(minValue), maxValue(maxValue) {}
  const float minValue, maxValue;  // of its slider
};

}  // namespace Workshop
