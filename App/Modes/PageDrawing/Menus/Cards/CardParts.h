#pragma once
#include "UI/UI.h"

namespace App::PageDrawing {

using namespace Engine;

// Of a world and of a character.
struct BaseCardView : Component {};

// A card's picture and what is tapped.
class BaseCardContent : public Component {
 public:
  Required<UI::Image> Icon{*this, "Icon"};
  Required<UI::Image> _placeholderImage{*this, "_placeholderImage"};  // until the icon is there
  Required<UI::Button> Button{*this, "Button"};
  float _iconFadeDuration = 0.25f;

  Task<> SetIconImageAsync(Shared<Sprite> sprite, CancellationToken token);
};

// A part of a card that is switched on and off: a badge, a mark.
class BaseCardComponent : public Component {
 public:
  virtual Task<> SetActiveAsync(bool activityState, CancellationToken token);
};

struct NewContentNotificationComponent : BaseCardComponent {};
struct PaintingInProgressComponent : BaseCardComponent {};

// Tells that a picture is not on the device, and that it is on its way.
class LoadingComponent : public BaseCardComponent {
 public:
  static constexpr float FadeDuration = 0.3f, TurnDuration = 2;

  Required<UI::Image> _shadow{*this, "_shadow"};
  Required<UI::Image> _loadingArrowImage{*this, "_loadingArrowImage"};
  Required<UI::Image> _loadingProgressBackground{*this, "_loadingProgressBackground"};
  Required<UI::Image> _loadingProgressIndicator{*this, "_loadingProgressIndicator"};
  float _overlapValue = 2;

  Task<> SetActiveAsync(bool activityState, CancellationToken token) override;
  Task<> FadeIn(CancellationToken token);
  Task<> FadeOut(CancellationToken token);

 private:
  void ShowLoadingProgress();
  Tween _indicatorTween;
};

// In its world's colours.
class FrameCardComponent : public BaseCardComponent {
 public:
  Required<UI::Image> _shadow{*this, "_shadow"};
  Required<UI::Image> _frame{*this, "_frame"};

  void SetColors(Color shadow, Color frame) { _shadow->SetColor(shadow), _frame->SetColor(frame); }
};

}  // namespace App::PageDrawing
