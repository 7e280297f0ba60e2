#include "App/Tools/Brushes/BrushesConfigurator.h"

namespace App::Tools {

Task<> GameModeConfigurationService::ConfigureAsync(CancellationToken token) {
  for (IModeConfigurator* configurator : _configurators) co_await configurator->ConfigureAsync(token);
}

Task<> BrushesConfigurator::ConfigureAsync(CancellationToken) {
  for (const BrushSet::Template& tool : _brushes.Tools) _view.BrushesParent().AddChild(tool.name, tool.build);
  co_return;
}

void BindModeConfigurators(Scope::Builder& builder) {
  builder.Register<BrushesConfigurator>().As<IModeConfigurator>();
  builder.Register<GameModeConfigurationService>();
}

}  // namespace App::Tools
