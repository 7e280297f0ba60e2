#pragma once
#include "Core/Curve.h"
#include "Motion/Ease.h"

namespace App::DotToDot {

using namespace Engine;

// The star that runs along the finished outline. Times are seconds.
struct WinParticleAnimationSettings {
  float moveDuration = 2;
  // The star's colour, by the part of the outline that it has run along.
  Gradient colorGradient{{{0, Color::Hex(0xFFC83D)},
                          {0.25f, Color::Hex(0xFF7A59)},
                          {0.5f, Color::Hex(0xEF5B8C)},
                          {0.7f, Color::Hex(0x4DB6F0)},
                          {0.85f, Color::Hex(0x7CCB4F)},
                          {1, Color::Hex(0xFFC83D)}},
                         {{0, 1}}};
  float startScale = 0.7f, moveScale = 1.2f;
  float accelerationPart = 0.2f, decelerationPart = 0.2f;  // of the duration
  float appearDuration = 0.5f;
  float endWaitDuration = 0.5f;
};

// How long things take, in seconds, and how large they get.
struct DotToDotAnimationConfig {
  float lineCompleteAnimationDuration = 0.45f;  // until a line has its curve
  float lineShrinkDuration = 0.18f;             // until a line's loose end has reached a dot

  // Dots appear one after the other, ever faster.
  float dotAppearStartDelay = 0.16f, dotAppearDelayStep = 0.01f, dotAppearMinDelay = 0.05f;
  float dotFadeDuration = 0.25f;
  float dotScaleDuration = 0.35f;
  EaseFunction dotScaleEase = Ease::OutBack;

  float dotClickPunchDuration = 0.35f;
  int dotClickPunchVibrato = 6;
  float dotClickPunchElasticity = 0.8f;
  float dotClickActivePunchScaleFactor = 0.2f;

  float dotActiveStartScaleFactor = 1.05f;
  float dotActiveEndScaleFactor = 0.9f;
  float dotInactiveScaleFactor = 0.78f;
  float dotWaitingScaleFactor = 0.78f;

  float dotBangDelay = 0.05f;
  float dotBangFadeDuration = 0.2f;
  float dotBangExpandScaleMultiplier = 1.3f;
  float dotBangExpandDuration = 0.2f;

  float hintIdleDelay = 5;
  float highlighterFadeInDuration = 0.4f, highlighterFadeOutDuration = 0.4f;
  int highlighterLoops = 3;

  float winStrokeFadeDuration = 0.6f;
  WinParticleAnimationSettings winParticleSettings;
};

}  // namespace App::DotToDot
