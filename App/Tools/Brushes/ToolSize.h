#pragma once
#include "Core/Event.h"
#include "Core/Tracked.h"

namespace App::Tools {

// How large the drawing stage wants its tools, as their radius in the world. 0: as they are.
class ToolSize : public Engine::Tracked {
 public:
  Engine::Event<float> changed;

  float Value() const { return _value; }
  void SetValue(float value) { changed(_value = value); }

 private:
  float _value = 0;
};

}  // namespace App::Tools
