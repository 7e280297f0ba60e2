#include "Workshop/Numbers/RippleEffectUIController.h"

#include "App/Modes/ColorByNumber/Content/GameplayConfigs.h"
#include "Core/Log.h"
#include "Graphics/Camera.h"
#include "Graphics/SpriteRenderer.h"

namespace Workshop::Numbers {

using App::ColorByNumber::RippleEffect;

void RippleEffectUIController::OnStart() {
  if (!rippleEffect)
    rippleEffect = Camera::Main() ? Camera::Main()->Object().GetComponent<RippleEffect>() : nullptr;
  if (!rippleEffect) {
    Log::Error("RippleEffect component not found in the scene.");
    return Object().SetActive(false);
  }
  Show(*reflection, "Reflection", rippleEffect->reflectionStrength, 0.01f, 1);
  Show(*speed, "Speed", rippleEffect->waveSpeed, 1, 3);
  Show(*refraction, "Refraction", rippleEffect->refractionStrength, 0.01f, 1);
  rippleEffect->StartEffect();
}

void RippleEffectUIController::Show(ParameterSliderView& view, const std::string& name, float& value,
                                    float from, float to) {
  auto& parameter = *_parameters.emplace_back(std::make_unique<BrushParameterFloat>(name, value, from, to));
  parameter.onValueChanged.Add(Delegate<float>(*rippleEffect, [&value](float now) { value = now; }));
  view.Initialize(parameter);
}

void BuildRipples(SceneObject& scene, UI::Canvas& canvas) {
  auto& picture = scene.AddChild("Picture").AddComponent<SpriteRenderer>();
  picture.SetSprite(UI::SpriteNamed("ColorByNumber/CastleColor"));
  picture.Place().SetLocalScale(7 / picture.Size().y);
  picture.Place().SetPosition(Vec2{-2.7f, -0.7f});
  scene.FindChild("Camera")->AddComponent<RippleEffect>();
  UI::Stack& column = UI::AddColumn(canvas, "Sliders").Spacing(20).Dock(UI::BottomRight).At(-40, 40);
  column.Size(540, 240);
  auto& self = canvas.Object().AddComponent<RippleEffectUIController>();
  self.reflection = AddParameterSlider(column, "Reflection");
  self.speed = AddParameterSlider(column, "Speed");
  self.refraction = AddParameterSlider(column, "Refraction");
  scene.AddScope(
      [](Scope::Builder& builder) { builder.RegisterInstance(OfRun<App::ColorByNumber::NumbersSounds>()); });
}

}  // namespace Workshop::Numbers
