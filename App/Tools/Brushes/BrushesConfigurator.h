#pragma once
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
      : _configurators(std::move(configurators)) {}
  Task<> ConfigureAsync(CancellationToken token = {});

 private:
  All<IModeConfigurator> _configurators;
};

// Puts a set of tools into the painting scene.
class BrushesConfigurator : public Tracked, public IModeConfigurator {
 public:
  BrushesConfigurator(const BrushSet& brushes, IPaintingGameView& view) : _brushes(brushes), _view(view) {}
  Task<> ConfigureAsync(CancellationToken token) override;

 private:
  const BrushSet& _brushes;
  IPaintingGameView& _view;
};

void BindModeConfigurators(Scope::Builder& builder);

}  // namespace App::Tools
