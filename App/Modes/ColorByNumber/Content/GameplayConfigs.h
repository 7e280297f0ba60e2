#pragma once
#include "Audio/SoundEvent.h"

namespace App::ColorByNumber {

using namespace Engine;

// The bounce of a field that was touched by mistake; units and seconds.
struct RippleConfig {
  float waveDecayStep = 0.2f;
  float raisingDelay = 0.12f;
};

// Seconds of game time and units of the world.
struct ColorByNumberGameplayAnimationConfig {
  RippleConfig waveConfig;
  float textFadeDuration = 0.2f;
  float waitingDurationForQueue = 0.1f;  // between two fields that begin to fill
  float fillDuration = 0.7f, animationSpeedMultiplier = 1.4f;
  float waitingDurationBetweenHints = 5;
  float circleHitsRadius = 0.2f;  // how near to a field a finger still means it
  float maxRadius = 5, durationRadiusIncrease = 0.3f, waitingTimeBetweenColorings = 0.06f;  // of the checks
  float flickerAlpha = 0.8f, flickerDuration = 0.25f;                                       // of hints
  int numberRepetitions = 2;
  float durationWaitBetweenTurningOnTextAnimation = 0.05f;
  float pauseAfterQuarter = 0.8f, pauseBetweenQuarters = 0.5f;
  float moveDuration = 0.5f;  // from quarter to quarter
};

struct NumbersSounds {
  SoundEvent numberAppear{"Sounds/NumbersAppear"};
  SoundEvent wrongBounce{"Sounds/NumberWrong"};
  SoundEvent moveWhoosh{"Sounds/WhooshGameplay2"};
  SoundEvent brushAnim{
      std::vector<std::string>{"Sounds/FillingPaint1", "Sounds/FillingPaint2", "Sounds/FillingPaint3"}};
  SoundEvent quarterDone{"Sounds/StageComplete"};
  SoundEvent rippleEffect{"Sounds/RippleDrop"};
};

}  // namespace App::ColorByNumber
