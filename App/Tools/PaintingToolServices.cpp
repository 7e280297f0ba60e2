#include "App/Tools/PaintingToolServices.h"

#include "App/Tools/Analytics/GameProcessAnalyticsSender.h"
#include "App/Tools/Shine/ShineToolDataProvider.h"
#include "App/Tools/ToolDataHolder.h"

namespace App::Tools {

void BindPaintingToolServices(Scope::Builder& builder, ColorSettingsProvider& colorSettings,
                              ToolVisualData& toolVisualData) {
  builder.RegisterInstance(colorSettings).AsSelf().As<IToolSettingsProvider>();
  builder.RegisterInstance(toolVisualData);
  builder.Register<ToolDataHolder>().AsSelf().As<Game::IDrawingSceneDisposeObserver>();
  builder.Register<ToolItemProvider>().As<IToolItemProvider>();
  builder.Register<ColorDataProvider>().As<IColorDataProvider>();
}

void BindToolServicesOfApp(Scope::Builder& builder) {
  builder.Register<ShineToolAssetsConfigurationProvider>();
  builder.Register<ShineToolDataProvider>().AsSelf().As<Game::IDrawingSceneDisposeObserver>();
  builder.Register<GameProcessAnalyticsSender>();
}

}  // namespace App::Tools
