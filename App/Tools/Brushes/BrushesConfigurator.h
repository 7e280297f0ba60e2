#pragma once
#include "App/SystemCapabilities/SystemCapabilitiesService.h"
#include "App/Tools/Brushes/BrushSet.h"
#include "App/Tools/Brushes/ToolsSwitcher.h"

namespace App::Tools {

// Prepares a painting scene for the device that it runs on.
class IModeConfigurator {
 public:
  virtual ~IModeConfigurator() = default;
  virtual Task<> ConfigureAsync(CancellationToken token) = 0;
};

// Runs all configurators, one after another; the first failure ends it.
class GameModeConfigurationService : public Tracked {
 public:
  explicit GameModeConfigurationService(All<IModeConfigurator> configurators)
      : configurators_(std::move(configurators)) {}
  Task<> ConfigureAsync(CancellationToken token = {});

 private:
  All<IModeConfigurator> configurators_;
};

// Puts a set of tools into the painting scene.
class BrushesConfigurator : public Tracked, public IModeConfigurator {
 public:
  BrushesConfigurator(const SystemCapability::SystemCapabilitiesService& capabilities,
                      const BrushSets& brushSets, IPaintingGameView& view)
      : capabilities_(capabilities), brushSets_(brushSets), view_(view) {}
  Task<> ConfigureAsync(CancellationToken token) override;

 private:
  const SystemCapability::SystemCapabilitiesService& capabilities_;
  const BrushSets& brushSets_;
  IPaintingGameView& view_;
};

void BindModeConfigurators(Scope::Builder& builder);

}  // namespace App::Tools
