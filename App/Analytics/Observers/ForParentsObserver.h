#pragma once
#include "App/Analytics/StatServer/StatServerSender.h"

namespace App::Analytics {

// Reports what happens in the parents' area.
class ForParentsObserver : public Engine::Tracked {
 public:
  explicit ForParentsObserver(StatServer::StatServerSender& analyticsSender);

 private:
  void HandleLinkClicked(const std::string& linkId, const std::string& url);

  StatServer::StatServerSender& _analyticsSender;
};

}  // namespace App::Analytics
