#pragma once
#include <string_view>
#include <vector>

#include "Input/Input.h"
#include "Scene/Component.h"

namespace Engine {

// Where an input module reads. By itself it passes on the run's input; one that derives from it, on the
// event system's object, can choose or make up what its module gets.
class InputSource : public Component {
 public:
  virtual const std::vector<Touch>& Touches() const { return Input::Current().Touches(); }
  virtual bool HasMouse() const { return Input::Current().HasMouse(); }
  virtual const MouseState& Mouse() const { return Input::Current().Mouse(); }
  virtual float Axis(std::string_view name) const;         // "Horizontal", "Vertical": -1 to 1
  virtual bool WasPressed(std::string_view button) const;  // "Submit", "Cancel" or an axis
};

}  // namespace Engine
