#pragma once
#include "App/Onboarding/OnboardingView.h"

namespace App::Onboarding {

// What differs between phones, held upright, and tablets, held sideways. In units of the canvas.
struct OnboardingLayout {
  UI::CanvasScaler scaler;
  Vec2 scenery;

  struct {  // places count from the bottom, where the meadow is
    Vec2 title, titleSize;
    float fontSize;
    Vec2 friends;
    float friendsScale;
    float button;
  } welcome;

  Vec2 card;
  float titleHeight;
  struct Choices {
    int columns;
    float size, spacing;
    Vec2 at;
  } ages, topics;
  bool hasRoomForVexi;  // beside the ages
  float bellScale;
};

extern const OnboardingLayout PhoneLayout, TabletLayout;

OnboardingView& BuildOnboardingView(SceneObject& object, const OnboardingLayout& layout);

}  // namespace App::Onboarding
