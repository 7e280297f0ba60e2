#pragma once
#include "App/Analytics/StatServer/StatServerSender.h"

namespace App::Analytics {

// Reports what happens on the shelf of the maker's other apps.
class ShelfClickObserver : public Engine::Tracked {
 public:
  explicit ShelfClickObserver(StatServer::StatServerSender& analyticsSender);

 private:
  void HandleShelfButtonClick(const std::string& bundleId);
  void HandleGetNowButtonClicked(const std::string& bundleId, int order, bool canOpenApp,
                                 const std::string& area);
  void HandleParentalGateOpened();
  void HandleParentalGatePassed();

  StatServer::StatServerSender& _analyticsSender;
};

}  // namespace App::Analytics
