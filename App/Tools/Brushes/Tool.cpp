#include "App/Tools/Brushes/Tool.h"

#include "Audio/SoundEvent.h"

namespace App::Tools {

void Tool::SetColor(Color color, const Rainbow& rainbow, const Shared<Texture>& texture) {
  ISpherePainter& painter = Painter();
  painter.SetColor(color.WithAlpha(1));
  painter.Modifiers().RemoveFirst<RainbowColor>();
  if (texture) painter.Modifiers().Add(rainbow);
}

void Brush::SetColor(Color color, const Rainbow& rainbow, const Shared<Texture>& texture) {
  auto& painter = Object().Get<DecalPainter>();
  painter.modifiers.Clear();
  painter.color = color.WithAlpha(1);
  if (texture) painter.modifiers.Add(rainbow);
}

void Fill::SetColor(Color color, const Rainbow&, const Shared<Texture>& texture) {
  Painter().SetColor(color.WithAlpha(1));
  Painter().SetTileTexture(texture);
}

void Fill::PlayApplySound() { applySound.Play(); }

}  // namespace App::Tools
