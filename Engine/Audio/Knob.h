#pragma once
#include <atomic>

namespace Engine {

// A value that one thread turns while another reads it; neither ever waits. Copies are knobs of their own.
template <class T>
class Knob {
 public:
  Knob(T value = {}) : value_(value) {}  // NOLINT: used like a plain value
  Knob(const Knob& other) : value_(T(other)) {}
  Knob& operator=(const Knob& other) { return *this = T(other); }
  Knob& operator=(T value) {
    value_ = value;
    return *this;
  }
  operator T() const { return value_; }  // NOLINT
  T operator->() const { return value_; }

 private:
  std::atomic<T> value_;
  static_assert(std::atomic<T>::is_always_lock_free);
};

}  // namespace Engine
