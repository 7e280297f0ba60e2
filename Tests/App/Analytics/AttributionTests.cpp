#include <gmock/gmock.h>

#include "App/Analytics/Attribution/AdAttributionTokenService.h"
#include "Storage/Preferences.h"
#include "Support/LoopbackServer.h"
#include "Support/Player.h"

namespace App::Analytics {
namespace {

using Engine::Preferences;

TEST(AttributionTest, TheTokenIsKeptUntilTheServerHasTakenIt) {
  int status = 0;
  const LocalServer server([&](httplib::Server& library) {
    library.Post("/stat/ads/apple/search-ads",
                 [&](const auto&, httplib::Response& response) { response.status = status; });
  });
  Play::Player player({.app = {.firstScene = "ShellTest"}});
  Preferences& preferences = Preferences::Current();
  preferences.SetString("attribution-token", "t");
  const StatServerConfiguration none, unreachable{"http://127.0.0.1:1"}, reachable{server.Url()};
  const struct {
    const StatServerConfiguration& server;
    int status;
    bool isTaken;
  } cases[]{{none, 0, false},        {unreachable, 0, false}, {reachable, 400, false},
            {reachable, 422, false}, {reachable, 500, false}, {reachable, 200, true}};
  for (const auto& one : cases) {
    status = one.status;
    const auto service = Engine::MakeTracked<AdAttributionTokenService>(one.server);
    service->TrackFirstStart();
    player.WaitForAnswers();
    EXPECT_EQ(preferences.Has("attribution-token"), !one.isTaken) << one.status;
    EXPECT_EQ(preferences.Has("ad-attribution-first-success"), one.isTaken) << one.status;
  }
}

}  // namespace
}  // namespace App::Analytics
