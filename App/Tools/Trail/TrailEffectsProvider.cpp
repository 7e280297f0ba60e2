#include "App/Tools/Trail/TrailEffectsProvider.h"

#include "App/Tools/Palettes/StandardPalettes.h"
#include "Core/Random.h"
#include "UI/Image.h"

namespace App::Tools {
namespace {

using Sprites = std::initializer_list<const char*>;

ParticleSystem& Colored(ParticleSystem& trail, Color color) {
  trail.particles.settings.startColor = color;
  trail.particles.settings.startColorTo = Lerp(color, White, 0.5f);  // stands out from the line
  return trail;
}

ParticleSystem& AddTrail(SceneObject& parent, const std::string& name, Sprites sprites, bool isRainbow) {
  SceneObject& object = parent.AddChild(name);
  object.SetActive(false);
  auto& trail = object.AddComponent<ParticleSystem>();
  trail.SetSortingOrder(1000);
  ParticleSettings& settings = trail.particles.settings;
  settings.inWorld = true;
  settings.rate = 0;
  settings.ratePerUnit = 10;
  settings.shape = FromCircle{0.35f, true};
  settings.lifetime = {0.5f, 1};
  settings.speed = {0.6f, 2};
  settings.size = {0.25f, 0.5f};
  settings.rotation = {-30, 30};
  settings.spin = {-60, 60};
  settings.gravity = {0, -0.8f};
  settings.sizeOverLife = {{0, 0.6f, 2, 2}, {0.3f, 1, 0, 0}, {1, 0, -2, -2}};
  if (isRainbow) settings.colorOverLife = RainbowGradient();
  for (const char* sprite : sprites) settings.sprites.push_back(UI::SpriteNamed(sprite));
  return trail;
}

}  // namespace

ParticleSystem& TrailEffectsProvider::GetParticleEffect(Color color) {
  const auto any = [this](const auto& trails) -> ParticleSystem& {
    return *trails.at(std::size_t(_random.Range(0, int(trails.size()))));
  };
  return SameColor(color, White) ? any(rainbowTrails) : Colored(any(coloredTrails), color);
}

ParticleSystem& TrailEffectsProvider::GetEducationalEffect(Color color, ParticleSystem& rainbow,
                                                           ParticleSystem& colored) {
  return SameColor(color, White) ? rainbow : Colored(colored, color);
}

ParticleSystem& TrailEffectsProvider::GetNumbersEffect(Color color) const {
  return GetEducationalEffect(color, *numbersRainbowTrail, *numbersTrail);
}

ParticleSystem& TrailEffectsProvider::GetLettersEffect(Color color) const {
  return GetEducationalEffect(color, *lettersRainbowTrail, *lettersTrail);
}

TrailEffectsProvider& AddTrailEffects(SceneObject& parent) {
  SceneObject& object = parent.AddChild("TrailEffects");
  auto& effects = object.AddComponent<TrailEffectsProvider>();
  const Sprites stars{"UI/Star", "UI/Sparkle"}, drops{"UI/SoftCircle", "UI/Sparkle"};
  effects.coloredTrails = {AddTrail(object, "Stars", stars, false), AddTrail(object, "Drops", drops, false)};
  effects.rainbowTrails = {AddTrail(object, "RainbowStars", stars, true),
                           AddTrail(object, "RainbowDrops", drops, true)};
  return effects;
}

void AddNumbersAndLetters(TrailEffectsProvider& effects) {
  SceneObject& object = effects.Object();
  const Sprites numbers{"Tools/Trail1", "Tools/Trail2", "Tools/Trail3"};
  const Sprites letters{"Tools/TrailA", "Tools/TrailB", "Tools/TrailC"};
  effects.numbersTrail = AddTrail(object, "Numbers", numbers, false);
  effects.numbersRainbowTrail = AddTrail(object, "RainbowNumbers", numbers, true);
  effects.lettersTrail = AddTrail(object, "Letters", letters, false);
  effects.lettersRainbowTrail = AddTrail(object, "RainbowLetters", letters, true);
}

}  // namespace App::Tools
