#include "Workshop/Brushes/FadeInModifier.h"

namespace Workshop {

void FadeInModifierHandler::OnCreated() {
  if (!isOn) return;
  auto& screen = Object().Get<HitScreen>();
  screen.fingerDown.Add(*this, &FadeInModifierHandler::StartPainting);
  screen.fingerUp.Add(*this, &FadeInModifierHandler::EndPainting);
  Object().Get<DecalPainter>().modifiers.Add(_modifier);
}

void FadeInModifierHandler::StartPainting() {
  SetOpacity(0);
  _isGrowing = true;
}

void FadeInModifierHandler::EndPainting() {
  SetOpacity(0);
  _isGrowing = false;
}

void FadeInModifierHandler::OnFixedStep() {
  if (_isGrowing && _opacity < targetOpacity) SetOpacity(_opacity + opacityAmplificationStep);
}

}  // namespace Workshop
