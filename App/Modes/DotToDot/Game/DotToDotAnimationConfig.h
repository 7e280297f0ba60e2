#pragma once
#include "Core/Curve.h"
#include "Motion/Ease.h"

namespace App::DotToDot {

using namespace Engine;

// The star that runs along the finished outline. Times are seconds.
struct WinParticleAnimationSettings {
  float MoveDuration = 2;
  // Of the star, by the part of the way that it has gone.
  Gradient ColorGradient{{{0, Color::Hex(0xFFC83D)},
                          {0.25f, Color::Hex(0xFF7A59)},
                          {0.5f, Color::Hex(0xEF5B8C)},
                          {0.7f, Color::Hex(0x4DB6F0)},
                          {0.85f, Color::Hex(0x7CCB4F)},
                          {1, Color::Hex(0xFFC83D)}},
                         {{0, 1}}};
  float StartScale = 0.7f, MoveScale = 1.2f;
  float AccelerationPart = 0.2f, DecelerationPart = 0.2f;  // of the duration
  float AppearDuration = 0.5f;
  float EndWaitDuration = 0.5f;
};

// How long things take, in seconds, and how large they get.
struct DotToDotAnimationConfig {
  float LineCompleteAnimationDuration = 0.45f;  // until a line has its curve
  float LineShrinkDuration = 0.18f;             // of a line's end on its way to a dot

  // Dots appear one after the other, ever faster.
  float DotAppearStartDelay = 0.16f, DotAppearDelayStep = 0.01f, DotAppearMinDelay = 0.05f;
  float DotFadeDuration = 0.25f;
  float DotScaleDuration = 0.35f;
  EaseFunction DotScaleEase = Ease::OutBack;

  float DotClickPunchDuration = 0.35f;
  int DotClickPunchVibrato = 6;
  float DotClickPunchElasticity = 0.8f;
  float DotClickActivePunchScaleFactor = 0.2f;

  float DotActiveStartScaleFactor = 1.05f;
  float DotActiveEndScaleFactor = 0.9f;
  float DotInactiveScaleFactor = 0.78f;
  float DotWaitingScaleFactor = 0.78f;

  float DotBangDelay = 0.05f;
  float DotBangFadeDuration = 0.2f;
  float DotBangExpandScaleMultiplier = 1.3f;
  float DotBangExpandDuration = 0.2f;

  float HintIdleDelay = 5;
  float HighlighterFadeInDuration = 0.4f, HighlighterFadeOutDuration = 0.4f;
  int HighlighterLoops = 3;

  float WinStrokeFadeDuration = 0.6f;
  WinParticleAnimationSettings WinParticleSettings;
};

}  // namespace App::DotToDot
