#pragma once
#include "Motion/Tween.h"
#include "Spline/SplineRenderer.h"

namespace App::DotToDot {

using namespace Engine;

// The colours of a line: pale while the finger still pulls it, then full, with a light running along it.
class DotToDotGlintEffect : public Component {
 public:
  Color mainColor = Color::Hex(0x8E6BD8), grayColor = Color::Hex(0xBCA4F0);
  float glintWidth = 0.5f;  // units
  float glintOpacity = 0.9f;
  float animationDuration = 0.6f;

  void ResetToGray();
  Task<> PlayGlintAnimation(CancellationToken token);

  void OnCreated() override;

 private:
  Shared<Material> _material;
  SplineRenderer* _line = nullptr;  // on the same object
};

}  // namespace App::DotToDot
