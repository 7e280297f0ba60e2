#pragma once
#include "App/Modes/ColorByNumber/Game/Effects/RippleEffect.h"
#include "Workshop/Bench.h"
#include "Workshop/Brushes/ParameterViews.h"

namespace Workshop::Numbers {

// Sliders for the water that a finished picture becomes.
class RippleEffectUIController : public Component {
 public:
  Ref<App::ColorByNumber::RippleEffect> rippleEffect;  // none: that of the main camera
  Required<ParameterSliderView> reflection{*this, "reflection"}, speed{*this, "speed"};
  Required<ParameterSliderView> refraction{*this, "refraction"};

  void OnStart() override;

 private:
  void Show(ParameterSliderView& view, const std::string& name, float& value, float from, float to);

  std::vector<std::unique_ptr<BrushParameterFloat>> _parameters;
};

void BuildRipples(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop::Numbers
