#pragma once
#include "Audio/SoundEvent.h"
#include "Core/Maths.h"
#include "Core/Random.h"

namespace App::PaintingScreen {

using namespace Engine;

struct MascotVisitAnimationData {
  std::string animationName;
  SoundEvent actionSound;
};

// How the mascot visits: where it stands, beside the picture, and what it can do.
class MascotVisitConfiguration {
 public:
  struct Stand {
    Vec2 place;  // from the lower right corner
    float scale;
  };
  Stand tablet{{-245, 30}, 0.65f}, phone{{-330, 40}, 0.66f};

  MascotVisitAnimationData& GetRandomAppearanceAnimation() { return Any(_appearanceAnimations); }
  MascotVisitAnimationData& GetRandomActionAnimation() { return Any(_actionAnimations); }

 private:
  using Animations = std::vector<MascotVisitAnimationData>;
  MascotVisitAnimationData& Any(Animations& animations) {
    return animations[std::size_t(_random.Range(0, int(animations.size())))];
  }

  Animations _appearanceAnimations{{"appearance_jump", {"Sounds/MascotAppear1"}},
                                   {"appearance_peek", {"Sounds/MascotAppear2"}},
                                   {"appearance_roll", {"Sounds/MascotAppear3"}}};
  Animations _actionAnimations{{"cheer", {"Sounds/MascotAction2"}},
                               {"clap", {"Sounds/MascotAction1"}},
                               {"dance", {"Sounds/MascotAction1"}},
                               {"paint", {"Sounds/MascotAction3"}}};
  Random _random = OfRun<Random>().Another();
};

}  // namespace App::PaintingScreen
