#include "App/Tools/Brushes/BrushesConfigurator.h"

#include "App/Shell/Context.h"

namespace App::Tools {

Task<> GameModeConfigurationService::ConfigureAsync(CancellationToken token) {
  for (IModeConfigurator* configurator : _configurators) co_await configurator->ConfigureAsync(token);
}

Task<> BrushesConfigurator::ConfigureAsync(CancellationToken) {
  const bool isIPhone = Shell::Context::TargetStore == Shell::Store::STORE_APPLE;
  const bool canCompute =
      _capabilities.IsSupported(SystemCapability::CapabilitiesKeys::SupportComputeShaderKey);
  const BrushSet brushes = isIPhone && canCompute ? _brushSets.ComputeBrushes() : _brushSets.DefaultBrushes();
  for (const BrushSet::Template& tool : brushes.Tools) _view.BrushesParent().AddChild(tool.name, tool.build);
  co_return;
}

void BindModeConfigurators(Scope::Builder& builder) {
  builder.Register<BrushesConfigurator>().As<IModeConfigurator>();
  builder.Register<GameModeConfigurationService>();
}

}  // namespace App::Tools
