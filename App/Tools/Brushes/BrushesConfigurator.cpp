#include "App/Tools/Brushes/BrushesConfigurator.h"

#include "App/Shell/Context.h"

namespace App::Tools {

Task<> GameModeConfigurationService::ConfigureAsync(CancellationToken token) {
  for (IModeConfigurator* configurator : configurators_) co_await configurator->ConfigureAsync(token);
}

Task<> BrushesConfigurator::ConfigureAsync(CancellationToken) {
  const bool isIPhone = Shell::Context::TargetStore == Shell::Store::STORE_APPLE;
  const bool canCompute =
      capabilities_.IsSupported(SystemCapability::CapabilitiesKeys::SupportComputeShaderKey);
  const BrushSet brushes = isIPhone && canCompute ? brushSets_.ComputeBrushes() : brushSets_.DefaultBrushes();
  for (const BrushSet::Template& tool : brushes.Tools) view_.BrushesParent().AddChild(tool.name, tool.build);
  co_return;
}

void BindModeConfigurators(Scope::Builder& builder) {
  builder.Register<BrushesConfigurator>().As<IModeConfigurator>();
  builder.Register<GameModeConfigurationService>();
}

}  // namespace App::Tools
