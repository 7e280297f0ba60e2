#include <gmock/gmock.h>

#include "App/ContentDelivery/RegisterContentDelivery.h"
#include "App/Modes/StarsDrawing/Content/StarsManifest.h"
#include "Async/FrameLoop.h"
#include "Net/Network.h"
#include "Net/WebClient.h"
#include "Storage/Folders.h"
#include "Support/LoopbackServer.h"
#include "Support/TempFolder.h"

namespace App::StarsDrawing {
namespace {

using namespace Engine;
using namespace ContentDelivery;

TEST(StarsManifestTest, OnlyAListWithCharactersReplacesTheLastOne) {
  const TempFolder folder;
  LoopbackServer server;
  const Engine::Run run;
  Folders::Current().Use(folder / "data", folder / "cache");
  Network::Current().forced = Reachability::Local;
  server.Put("/prod/worlds-v2.json", "{}");
  ContentDeliverySettings settings{.server = {server.Url()}};
  Scope::Builder builder;
  RegisterContentDelivery(builder, settings);
  const auto scope = builder.Build();

  const auto listOf = [](std::vector<CharacterInfo> characters) {
    return ToJson(StarsDrawingData{{{"wild", 1, std::move(characters)}}});
  };
  const std::string good = listOf({{"owl", 1}});
  for (const std::string& answer :
       {good, std::string("{}"), listOf({{"..", 1}}), listOf({901, {"fox", 1}})}) {
    server.Put("/prod/stars-drawing.json", answer);
    const auto manifest =
        scope->Resolve<ContentManifestService>().GetManifestAsync<StarsDrawingData>(Manifest(), {});
    while (!manifest.IsFinished()) WebClient::Current().Finish(), FrameLoop::Current().Step(0.01);
    EXPECT_TRUE(ToJson(*manifest.Result()) == good) << answer.substr(0, 80);
  }
}

}  // namespace
}  // namespace App::StarsDrawing
