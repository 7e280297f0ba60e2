#pragma once
#include "Core/Event.h"

namespace App::Tools {

// How large the drawing stage wants its tools, as their radius in the world. 0: as they are.
class ToolSize {
 public:
  Engine::Event<float> Changed;

  float Value() const { return _value; }
  void SetValue(float value) { Changed(_value = value); }

 private:
  float _value = 0;
};

class IToolSizeProvider {
 public:
  virtual ~IToolSizeProvider() = default;
  virtual Tools::ToolSize& ToolSize() = 0;
};

class ToolsSizeProvider : public IToolSizeProvider {
 public:
  Tools::ToolSize& ToolSize() override { return _toolSize; }

 private:
  Tools::ToolSize _toolSize;
};

}  // namespace App::Tools
