#include "App/ContentDelivery/RegisterContentDelivery.h"

#include "App/ContentDelivery/EmbeddedContentPreloaderService.h"
#include "App/ContentDelivery/Manifests/ContentManager.h"

namespace App::ContentDelivery {

void RegisterContentDelivery(Engine::Scope::Builder& builder, ContentDeliverySettings& settings) {
  builder.RegisterInstance(settings.manifests);
  builder.RegisterInstance(settings.server);
  builder.RegisterInstance(settings.connection);
  if (settings.useLogging)
    builder.Register<DefaultLoggingService>().As<ILoggingService>();
  else
    builder.Register<MockLoggingService>().As<ILoggingService>();
  builder.Register<InternetDataTransferChecker>().As<IInternetDataTransferChecker>();
  builder.Register<ContentManager>();
  builder.Register<ContentManifestService>();
  builder.Register<ContentDeliveryService>();
  builder.Register<WorldDataService>();
  builder.Register<ContentLoaderService>();
  builder.Register<EmbeddedContentPreloaderService>();
}

}  // namespace App::ContentDelivery
