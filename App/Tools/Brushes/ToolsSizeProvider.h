#pragma once
#include "Core/Event.h"

namespace App::Tools {

// How large the drawing stage wants its tools, as their radius in the world. 0: as they are.
class ToolSize {
 public:
  Engine::Event<float> Changed;

  float Value() const { return value_; }
  void SetValue(float value) { Changed(value_ = value); }

 private:
  float value_ = 0;
};

class IToolSizeProvider {
 public:
  virtual ~IToolSizeProvider() = default;
  virtual Tools::ToolSize& ToolSize() = 0;
};

class ToolsSizeProvider : public IToolSizeProvider {
 public:
  Tools::ToolSize& ToolSize() override { return toolSize_; }

 private:
  Tools::ToolSize toolSize_;
};

}  // namespace App::Tools
