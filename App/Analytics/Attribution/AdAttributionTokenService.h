#pragma once
#include <string>

#include "App/Analytics/Attribution/AdAttributionSender.h"
#include "Core/Tracked.h"

namespace App::Analytics {

// Tells the maker's server once, as soon as that succeeds, which advertisement brought this installation. The
// token that says so is only given out by one kind of phone; elsewhere there is nothing to tell.
class AdAttributionTokenService : public Engine::Tracked {
 public:
  explicit AdAttributionTokenService(const StatServerConfiguration& server);

  const std::string& Token() const { return _token; }
  void TrackFirstStart() { SendToken().Forget(); }

 private:
  Engine::Task<> SendToken();

  const StatServerConfiguration& _server;
  bool _isTokenRequired = false;
  std::string _token;
};

}  // namespace App::Analytics
