#include "App/Tools/Brushes/FadeInModifier.h"

namespace App::Tools {

void FadeInModifierHandler::OnCreated() {
  if (!isOn) return;
  auto& screen = Object().Get<HitScreen>();
  screen.FingerDown.Add(*this, &FadeInModifierHandler::StartPainting);
  screen.FingerUp.Add(*this, &FadeInModifierHandler::EndPainting);
  Object().Get<DecalPainter>().modifiers.Add(modifier_);
}

void FadeInModifierHandler::StartPainting() {
  SetOpacity(0);
  isGrowing_ = true;
}

void FadeInModifierHandler::EndPainting() {
  SetOpacity(0);
  isGrowing_ = false;
}

void FadeInModifierHandler::OnFixedStep() {
  if (isGrowing_ && opacity_ < targetOpacity) SetOpacity(opacity_ + opacityAmplificationStep);
}

}  // namespace App::Tools
