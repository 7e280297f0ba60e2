#pragma once
#include <array>

#include "App/Modes/ColorByNumber/Content/GameplayConfigs.h"
#include "Graphics/Camera.h"
#include "Graphics/Material.h"
#include "Graphics/RenderTarget.h"

namespace App::ColorByNumber {

// Drops fall into what the camera of its object sees, as if it were water: two by themselves, then one
// wherever the child touches it.
class RippleEffect : public Component {
 public:
  float refractionStrength = 0.5f, reflectionStrength = 0.7f, waveSpeed = 1.25f;
  Color reflectionColor = White;

  void StartEffect();
  void StopEffect();
  void Emit(Vec2 viewportPosition);  // 0 to 1

  void OnCreated() override;
  void OnUpdate() override;

 private:
  static constexpr float LongAgo = 1000, Lifetime = 4;  // seconds
  struct Droplet {
    Vec2 position;
    float time = LongAgo;
  };

  void UpdateShaderParameters();
  void DrawSlopes();

  Needs<NumbersSounds> _sounds{*this};
  std::array<Droplet, 3> _droplets;  // used in turn
  int _dropCount = 0;
  bool _isRunning = false;
  Shared<Texture> _waveform;
  Shared<RenderTarget> _slopes;
  Shared<Material> _slopesMaterial, _material;
};

}  // namespace App::ColorByNumber
