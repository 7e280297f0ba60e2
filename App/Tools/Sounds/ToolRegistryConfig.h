#pragma once
#include <map>
#include <string>
#include <vector>

#include "App/Tools/ToolType.h"
#include "Audio/SoundEvent.h"
#include "Core/Curve.h"
#include "Injection/Roles.h"

namespace App::Tools {

using namespace Engine;

struct DrawingSoundInfo {
  SoundEvent LoopSound;
  SoundEvent AngleSound;        // beside it, the louder the more the finger turns; silent without clips
  bool IsDynamic = true;        // loudness and timbre follow the finger's speed
  float VolumeChangeSpeed = 5;  // how fast the second sound follows: a share of the way each second
};

// How a tool sounds while it paints.
struct ToolConfig {
  Tools::ToolType ToolType = Tools::ToolType::Brush;
  std::vector<DrawingSoundInfo> DrawingSounds;  // together
  std::string VolumeParameterName = "DrawingVolume";
  std::string FrequencyParameterName = "DrawingFrequencyGain";
  // By speed, from 0 to 1; the volume as a factor.
  Curve VolumeBySpeed{{0, 0.2f, 2, 2}, {0.35f, 0.8f, 0.8f, 0.8f}, {1, 1, 0, 0}};
  Curve FrequencyGainBySpeed = Curve::Line(0.6f, 1.5f);
  Curve SoundByAngle{{0, 0}, {90, 1}};  // factor of AngleSound's volume, by degrees
  float SoundStopDelay = 0.2f;          // seconds after the last frame with painting
};

class ToolRegistryConfig : public IInitializable {
 public:
  explicit ToolRegistryConfig(std::vector<ToolConfig> tools) : _tools(std::move(tools)) {}

  void Initialize() override;                   // before any question
  ToolConfig* GetConfigFor(ToolType toolType);  // none for a silent tool
  void MakeSteady();                            // no sound follows the finger any more

 private:
  std::vector<ToolConfig> _tools;
  std::map<ToolType, ToolConfig*> _toolsDataByType;
};

// Each tool with its own sound.
ToolRegistryConfig MakeStandardToolRegistry();

}  // namespace App::Tools
