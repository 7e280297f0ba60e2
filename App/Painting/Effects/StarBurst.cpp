#include "App/Painting/Effects/StarBurst.h"

#include "UI/Image.h"

namespace App::Painting {

using namespace Engine;

void MakeStarBurst(ParticleSettings& settings, int least, int most) {
  settings.loops = false;
  settings.rate = 0;
  settings.bursts = {{0, least, most}};
  settings.size = {0.25f, 0.7f};
  settings.spin = {-180, 180};
  settings.startColor = Color::Hex(0xFFC83D);
  settings.startColorTo = Color::Hex(0xF99BBB);
  settings.sizeOverLife = Curve::Line(1, 0);
  settings.sprites = {UI::SpriteNamed("UI/Star"), UI::SpriteNamed("UI/Sparkle")};
}

}  // namespace App::Painting
