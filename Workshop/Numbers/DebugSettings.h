#pragma once
#include "Core/Event.h"
#include "Core/Run.h"
#include "Storage/Preferences.h"

namespace Workshop::Numbers {

using namespace Engine;

// What was chosen on the panels for pictures with numbers.
struct DebugSettings {
  static DebugSettings& Current() { return OfRun<DebugSettings>(); }

  float animationSpeedMultiplier = 1;
  bool isHorizontalCropEnabled = false;
  bool isAdaptiveMaskScaleEnabled = false;
  bool isAdaptiveBrushRadiusEnabled = false;
  Event<> onResetAngle;

  static float RotationAngle() { return Preferences::Current().GetFloat("DebugRotationAngle"); }
  static void SetRotationAngle(float angle) { Preferences::Current().SetFloat("DebugRotationAngle", angle); }
};

}  // namespace Workshop::Numbers
