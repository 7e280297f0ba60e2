#pragma once
#include <vector>

#include "App/Modes/PageDrawing/Page/Variables.h"
#include "Assets/SettingsAssets.h"
#include "Motion/Ease.h"

namespace App::PageDrawing {

using namespace Engine;

// How much of a part has to be traced, by its size.
struct RegionTuning {
  int Perimeter = 2000;  // pixels
  int FillPercent = 70;
};

// How tracing and its hints feel. Times are seconds.
struct TracingSettings {
  float NextStepDelay = 0.9f;
  float Delay = 2, SecondDelay = 5;  // before the first hint, between the next ones
  float HalfDuration = 0.3f;         // of a blink
  EaseFunction EaseIn = Ease::InCubic, EaseOut = Ease::OutCubic;
  Color HintColor = Color::Hex(0x7CCB4F), PaintColor = HintColor;
  float IntensityColor = 1;
  std::vector<RegionTuning> Regions{{2000, 70}, {1000, 65}, {500, 60}};

  // Of the step: how much is traced, and how much has to be. Testers can watch them.
  IntVariable& Percent = SettingsAssets::Get<IntVariable>("DrawingPercent");
  IntVariable& Threshold = SettingsAssets::Get<IntVariable>("DrawingThreshold");

  // Of the tuning that is nearest in size.
  int GetPercent(int perimeter) const;
};

}  // namespace App::PageDrawing
