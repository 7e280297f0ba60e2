#pragma once
#include "App/Modes/StarsDrawing/Game/Palette/ColorConfig.h"
#include "Graphics/ParticleSystem.h"

namespace App::StarsDrawing {

// The sparkles that fingers leave behind where they come down, and along the line that they trace.
class StarGlowService : public Component {
 public:
  void SetColor(const ColorConfig& color);
  void BeginAt(Vec2 position);
  void UpdatePosition(Vec2 position);

  void OnCreated() override;

 private:
  static constexpr float Distance = 0.09f;  // units from one sparkle to the next

  ParticleSystem* _particleSystem = nullptr;  // on the same object
  Vec2 _lastPosition;
};

}  // namespace App::StarsDrawing
