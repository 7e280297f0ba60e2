#pragma once
#include <vector>

#include "App/Modes/Characters/Page/Variables.h"
#include "Assets/SettingsAssets.h"
#include "Motion/Ease.h"

namespace App::Characters {

using namespace Engine;

// How much of a part has to be traced, by its size.
struct RegionTuning {
  int perimeter = 2000;  // pixels
  int fillPercent = 70;
};

// How tracing and its hints feel. Times are seconds.
struct TracingSettings {
  float nextStepDelay = 0.9f;
  float delay = 2, secondDelay = 5;  // before the first hint, between the next ones
  float halfDuration = 0.3f;         // of a blink
  EaseFunction easeIn = Ease::InCubic, easeOut = Ease::OutCubic;
  Color hintColor = Color::Hex(0x7CCB4F), paintColor = hintColor;
  float intensityColor = 1;
  std::vector<RegionTuning> regions{{2000, 70}, {1000, 65}, {500, 60}};

  // How much of the step is traced, and how much has to be. Testers can watch them.
  IntVariable& percent = SettingsAssets::Get<IntVariable>("DrawingPercent");
  IntVariable& threshold = SettingsAssets::Get<IntVariable>("DrawingThreshold");

  // The fillPercent of the tuning whose perimeter is nearest.
  int GetPercent(int perimeter) const;
};

}  // namespace App::Characters
