#pragma once

namespace App::PixelDrawing {

// How tiles bounce, and how waves of bounces run over a board.
struct WaveAnimationConfig {
  float DelayDuration = 0.5f;       // seconds between the waves of two taps
  int PixelRadius = 12;             // how far the wave of a tap runs, in tiles
  int StartOrFinalRadius = 64;      // how far those of a finished picture run
  float DelayBetweenWaves = 0.03f;  // from ring to ring
  int RepeatCount = 1;              // waves in a row
  int WaveCount = 2;                // bounces of a tile
  float WaveDecayStep = 2;          // a bounce is so much lower than the one before
  float MaxYPosition = 0.05f;       // half a tile
  float MaxLowScale = 0.6f;
  float LoweringDelay = 0.09f, RaisingDelay = 0.09f;  // each way
  bool IsShrinkAnimationEnabled = true, IsRiseAnimationEnabled = true;
};

struct PixelDrawingGameplayAnimationConfig {
  WaveAnimationConfig Wave;
  int NumberAnimationsPlayedWhenRestartingGame = 90;  // tiles that appear together
  float MaxIconAppearanceDuration = 0.102f, MinIconAppearanceDuration = 0.01f;
  float StepChangeAppearanceDuration = 0.003f;
  float PaintAnimationDuration = 0.25f;
  float IconAppearanceDuration = 0.01f;
  float EnableFilledIconDuration = 0.4f;
  float IconShakeDuration = 1.5f;
  float ShakeStrength = 0.35f;
  float RestoreSelectionDelay = 0.7f;
};

}  // namespace App::PixelDrawing
