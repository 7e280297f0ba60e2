#pragma once
#include "App/Analytics/StatServer/MMPAnalyticsSender.h"

namespace App::Analytics {

// Reports what happens in the parents' area.
class ForParentsObserver : public Engine::Tracked {
 public:
  explicit ForParentsObserver(MMP::AnalyticsSender& analyticsSender);

 private:
  void HandleLinkClicked(const std::string& linkId, const std::string& url);

  MMP::AnalyticsSender& _analyticsSender;
};

}  // namespace App::Analytics
