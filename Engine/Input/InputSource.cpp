#include "Input/InputSource.h"

namespace Engine {

float InputSource::Axis(std::string_view name) const {
  const Input& input = Input::Current();
  const auto between = [&](Key low, Key high) {
    return float(input.IsDown(high)) - float(input.IsDown(low));
  };
  if (name == "Horizontal") return between(Key::Left, Key::Right);
  if (name == "Vertical") return between(Key::Down, Key::Up);
  return 0;
}

bool InputSource::WasPressed(std::string_view button) const {
  const Input& input = Input::Current();
  const auto either = [&](Key a, Key b) { return input.WasPressed(a) || input.WasPressed(b); };
  if (button == "Submit") return either(Key::Enter, Key::Space);
  if (button == "Cancel") return input.WasPressed(Key::Back);
  if (button == "Horizontal") return either(Key::Left, Key::Right);
  if (button == "Vertical") return either(Key::Down, Key::Up);
  return false;
}

}  // namespace Engine
