#pragma once
#include "Core/Event.h"
#include "Core/Run.h"
#include "Storage/Preferences.h"

namespace Workshop::Numbers {

using namespace Engine;

// What was chosen on the panels for pictures with numbers.
struct DebugSettings {
  static DebugSettings& Current() { return OfRun<DebugSettings>(); }

  float AnimationSpeedMultiplier = 1;
  bool IsHorizontalCropEnabled = false;
  bool IsAdaptiveMaskScaleEnabled = false;
  bool IsAdaptiveBrushRadiusEnabled = false;
  Event<> OnResetAngle;

  static float RotationAngle() { return Preferences::Current().GetFloat("DebugRotationAngle"); }
  static void SetRotationAngle(float angle) { Preferences::Current().SetFloat("DebugRotationAngle", angle); }
};

}  // namespace Workshop::Numbers
