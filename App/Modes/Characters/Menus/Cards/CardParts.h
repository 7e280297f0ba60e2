#pragma once
#include "UI/UI.h"

namespace App::Characters {

using namespace Engine;

// The base of a world's card and of a character's.
struct BaseCardView : Component {};

// A card's picture and its button.
class BaseCardContent : public Component {
 public:
  Required<UI::Image> icon{*this, "icon"};
  Required<UI::Image> placeholderImage{*this, "placeholderImage"};  // until the icon is there
  Required<UI::Button> button{*this, "button"};
  float iconFadeDuration = 0.25f;

  Task<> SetIconImageAsync(Shared<Sprite> sprite, CancellationToken token);
};

// A part of a card that is switched on and off: a badge, a mark.
class BaseCardComponent : public Component {
 public:
  virtual Task<> SetActiveAsync(bool activityState, CancellationToken token);
};

struct NewContentNotificationComponent : BaseCardComponent {};
struct PaintingInProgressComponent : BaseCardComponent {};

// Shows that a picture isn't on the device, or that it is being downloaded.
class LoadingComponent : public BaseCardComponent {
 public:
  static constexpr float FadeDuration = 0.3f, TurnDuration = 2;

  Required<UI::Image> shadow{*this, "shadow"};
  Required<UI::Image> loadingArrowImage{*this, "loadingArrowImage"};
  Required<UI::Image> loadingProgressBackground{*this, "loadingProgressBackground"};
  Required<UI::Image> loadingProgressIndicator{*this, "loadingProgressIndicator"};
  float overlapValue = 2;

  Task<> SetActiveAsync(bool activityState, CancellationToken token) override;
  Task<> FadeIn(CancellationToken token);
  Task<> FadeOut(CancellationToken token);

 private:
  void ShowLoadingProgress();
  Tween _indicatorTween;
};

// A card's frame with its shadow, in the world's colours.
class FrameCardComponent : public BaseCardComponent {
 public:
  Required<UI::Image> shadow{*this, "shadow"};
  Required<UI::Image> frame{*this, "frame"};

  void SetColors(Color ofShadow, Color ofFrame) { shadow->SetColor(ofShadow), frame->SetColor(ofFrame); }
};

}  // namespace App::Characters
