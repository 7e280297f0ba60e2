#pragma once
#include "Async/Task.h"
#include "Audio/SoundEvent.h"
#include "UI/Image.h"
#include "UI/ParticleGraphic.h"

namespace App::Menus {

using namespace Engine;

// How a card brings up what the child has drawn.
class IIconShowStrategy {
 public:
  virtual ~IIconShowStrategy() = default;
  virtual Task<> ShowIcon(Ref<UI::Image> image, CancellationToken token) = 0;
};

class EnableShowStrategy : public IIconShowStrategy {
 public:
  Task<> ShowIcon(Ref<UI::Image> image, CancellationToken token) override;
};

// A menu's one burst of particles, played wherever it is asked for.
class IconParticleEffectPlayer : public Component {
 public:
  Required<UI::ParticleGraphic> effect{*this, "effect"};

  void PlayEffect(Vec2 position) {
    effect->Place().SetPosition(position);
    effect->Play();
  }
};

// For the picture that the child has just worked on: it fades in with a burst and a sound.
class FadeWithParticleShowStrategy : public IIconShowStrategy {
 public:
  static constexpr double DelayBefore = 0.25;
  static constexpr float FadeDuration = 1;

  FadeWithParticleShowStrategy(Ref<IconParticleEffectPlayer> effectPlayer,
                               Ref<UI::RectTransform> positionTransform, SoundEvent se)
      : _effectPlayer(std::move(effectPlayer)),
        _positionTransform(std::move(positionTransform)),
        _se(std::move(se)) {}

  Task<> ShowIcon(Ref<UI::Image> image, CancellationToken token) override;

 private:
  Ref<IconParticleEffectPlayer> _effectPlayer;
  Ref<UI::RectTransform> _positionTransform;
  SoundEvent _se;
};

}  // namespace App::Menus
