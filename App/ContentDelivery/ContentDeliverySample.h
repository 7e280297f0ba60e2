#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/ContentDelivery/WorldDataService.h"
#include "Scene/Component.h"

namespace App::ContentDelivery {

// How the content services are used, to try them out: a click brings every world to the device.
class ContentDeliverySample : public Engine::Component {
 public:
  void Inject(ContentDeliveryService& delivery, WorldDataService& worlds) {
    _delivery = &delivery;
    _worlds = &worlds;
  }

  Engine::Task<> OnClick() {
    const Data data = co_await _worlds->GetWorldsDataAsync(Lifetime());
    const auto report = [](float value) { Engine::Log::Info("Progress changed: " + std::to_string(value)); };
    for (const World& world : data.worlds) {
      const DownloadableData bundle(WorldPathProvider(world), world.version);
      _delivery->DownloadAsync<DownloadedWorld>(bundle, Lifetime(), report).Forget();
    }
  }

 private:
  ContentDeliveryService* _delivery = nullptr;
  WorldDataService* _worlds = nullptr;
};

}  // namespace App::ContentDelivery
