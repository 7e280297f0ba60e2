#pragma once
#include "Audio/SoundEvent.h"

namespace App::ColorByNumber {

using namespace Engine;

// The bounce of a field that was touched by mistake; units and seconds.
struct RippleConfig {
  float WaveDecayStep = 0.2f;
  float RaisingDelay = 0.12f;
};

// Seconds of game time and units of the world.
struct ColorByNumberGameplayAnimationConfig {
  RippleConfig WaveConfig;
  float TextFadeDuration = 0.2f;
  float WaitingDurationForQueue = 0.1f;  // between two fields that begin to fill
  float FillDuration = 0.7f, AnimationSpeedMultiplier = 1.4f;
  float WaitingDurationBetweenHints = 5;
  float CircleHitsRadius = 0.2f;  // how near to a field a finger still means it
  float MaxRadius = 5, DurationRadiusIncrease = 0.3f, WaitingTimeBetweenColorings = 0.06f;  // of the checks
  float FlickerAlpha = 0.8f, FlickerDuration = 0.25f;                                       // of hints
  int NumberRepetitions = 2;
  float DurationWaitBetweenTurningOnTextAnimation = 0.05f;
  float PauseAfterQuarter = 0.8f, PauseBetweenQuarters = 0.5f;
  float MoveDuration = 0.5f;  // from quarter to quarter
};

struct NumbersSounds {
  SoundEvent NumberAppear{"Sounds/NumbersAppear"};
  SoundEvent WrongBounce{"Sounds/NumberWrong"};
  SoundEvent MoveWhoosh{"Sounds/WhooshGameplay2"};
  SoundEvent BrushAnim{
      std::vector<std::string>{"Sounds/FillingPaint1", "Sounds/FillingPaint2", "Sounds/FillingPaint3"}};
  SoundEvent QuarterDone{"Sounds/StageComplete"};
  SoundEvent RippleEffect{"Sounds/RippleDrop"};
};

}  // namespace App::ColorByNumber
