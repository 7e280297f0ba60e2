#include "App/Seasons/Snow.h"

namespace App::Seasons {

using namespace Engine;

void AddSnow(UI::Parent parent) {
  auto& snow = UI::Add<UI::ParticleGraphic>(parent, "Snow").Anchor(UI::Top).At(0, 60);
  ParticleSettings& settings = snow.particles.settings;
  settings.sprites = {UI::SpriteNamed("Menus/Snowflake")};
  settings.shape = FromBox{{25, 0.1f}, 270};
  settings.rate = 5;
  settings.lifetime = {9, 14};
  settings.speed = {0.9f, 1.5f};
  settings.size = {0.2f, 0.55f};
  settings.rotation = {0, 360};
  settings.spin = {-40, 40};
}

}  // namespace App::Seasons
