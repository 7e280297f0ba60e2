#pragma once
#include <functional>

#include "App/SystemCapabilities/CapabilityChecker.h"
#include "Assets/AssetReference.h"
#include "Graphics/Sprite.h"
#include "Workshop/Compute/PaintShader.h"

namespace Workshop {

using namespace Engine;

struct ComputeShaderSupportCheckerConfig {
  std::function<Shared<ComputeShader>()> shader = MakePaintShader;  // made for the test only
  BlendModeDefinition blendMode;
  AssetReference<Sprite> fingerStrokesTextureReference{"UI/SoftCircle"};
  AssetReference<Sprite> testMaskTextureReference{"UI/White"};
  struct Size {
    int x = 0, y = 0;
  };
  Size canvasTextureSize{1024, 1024};
  Size maxDispatchPerPoint{32, 32};
  int maxPointsPerBatch = 16;
};

// Lets the graphics device paint for a moment, as heavily as a finger would. What comes of it is stored for
// good; a device without compute shaders is asked again each time.
class ComputeShaderSupportChecker : public Tracked, public App::SystemCapability::ICapabilityChecker {
 public:
  explicit ComputeShaderSupportChecker(const ComputeShaderSupportCheckerConfig& config) : _config(config) {}

  std::string Key() const override { return "compute_shader_support"; }
  Task<bool> Check() override;

 private:
  Task<bool> TestWithTextures(Shared<ComputeShader> shader);
  bool Test(ComputeShader& shader, const Sprite& brush, const Sprite& mask) const;
  void Paint(ComputeShader& shader, const Sprite& brush, const Sprite& mask) const;

  const ComputeShaderSupportCheckerConfig& _config;
};

}  // namespace Workshop
