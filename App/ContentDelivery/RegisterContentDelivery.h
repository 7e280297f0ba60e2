#pragma once
#include "App/ContentDelivery/Manifests/ContentManifestService.h"
#include "Injection/Scope.h"

namespace App::ContentDelivery {

struct ContentDeliverySettings {
  ContentDeliveryConfiguration server;
  InternetDataTransferConfiguration connection;
  std::vector<ManifestConfiguration> manifests;
  bool useLogging = true;
};

// The services of the whole run. The settings must outlive them.
void RegisterContentDelivery(Engine::Scope::Builder& builder, ContentDeliverySettings& settings);

}  // namespace App::ContentDelivery
