#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/ContentDelivery/WorldDataService.h"
#include "Workshop/Bench.h"

namespace Workshop {

// How the content services are used: a click brings every world to the device.
class ContentDeliverySample : public Component {
 public:
  Ref<UI::Label> progress;

  Task<> OnClick();

 private:
  Task<> Bring(App::ContentDelivery::World world);
  void Report(const std::string& world, float share);

  Needs<App::ContentDelivery::ContentDeliveryService> _delivery{*this};
  Needs<App::ContentDelivery::WorldDataService> _worlds{*this};
};

void BuildDownloads(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
