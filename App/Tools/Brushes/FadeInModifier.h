#pragma once
#include "Painting/HitScreen.h"
#include "Painting/Painter.h"

namespace App::Tools {

using namespace Engine;

// Makes a stamp as opaque and as large as it says, whatever it was.
class FadeInModifier : public PaintModifier {
 public:
  void SetOpacity(float opacity) { opacity_ = opacity; }
  void ModifyOpacity(float& opacity, const Stamp&) override { opacity = opacity_; }
  void ModifyScale(Vec2& scale, const Stamp&) override { scale = {opacity_, opacity_}; }

 private:
  float opacity_ = 0;
};

// On a brush: each stroke begins as nothing and grows, a step every fixed step, while the finger stays down.
class FadeInModifierHandler : public Component {
 public:
  float opacityAmplificationStep = 0.01f;
  float targetOpacity = 1;
  bool isOn = true;

  void StartPainting();
  void EndPainting();

  void OnCreated() override;
  void OnFixedStep() override;

 private:
  void SetOpacity(float opacity) { modifier_->SetOpacity(opacity_ = opacity); }

  std::shared_ptr<FadeInModifier> modifier_ = std::make_shared<FadeInModifier>();
  float opacity_ = 0;
  bool isGrowing_ = false;
};

}  // namespace App::Tools
