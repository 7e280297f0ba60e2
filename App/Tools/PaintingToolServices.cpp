#include "App/Tools/PaintingToolServices.h"

#include "App/Tools/Analytics/GameProcessAnalyticsSender.h"
#include "App/Tools/Shine/ShineToolDataProvider.h"
#include "App/Tools/ToolDataHolder.h"

namespace App::Tools {

void BindPaintingToolServices(Scope::Builder& builder) {
  builder.RegisterInstance(StandardPalettes::Current().tools);
  builder.Register<ToolDataHolder>();
}

void BindToolServicesOfApp(Scope::Builder& builder) {
  builder.Register<ShineToolAssetsConfigurationProvider>();
  builder.Register<ShineToolDataProvider>();
  builder.Register<GameProcessAnalyticsSender>();
}

}  // namespace App::Tools
