#include <gtest/gtest.h>

#include <future>

#include "App/ContentDelivery/RegisterContentDelivery.h"
#include "App/Modes/StarsDrawing/Content/StarsManifest.h"
#include "App/Modes/StarsDrawing/Menu/StarsMenuLoader.h"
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

class StarsManifestTest : public testing::Test {
 protected:
  StarsManifestTest() {
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
    Network::Current().forced = Reachability::Local;
    server_.Put("/prod/worlds-v2.json", "{}");
    Scope::Builder builder;
    RegisterContentDelivery(builder, settings_);
    scope_ = builder.Build();
  }

  const TempFolder folder_;
  LoopbackServer server_;
  const Engine::Run run_;
  ContentDeliverySettings settings_{.server = {server_.Url()}};
  std::shared_ptr<Scope> scope_;
};

TEST_F(StarsManifestTest, OnlyAListWithCharactersReplacesTheLastOne) {
  const auto listOf = [](std::vector<CharacterInfo> characters) {
    return ToJson(StarsDrawingData{{{"wild", 1, std::move(characters)}}});
  };
  const std::string good = listOf({{"owl", 1}});
  for (const std::string& answer :
       {good, std::string("{}"), listOf({{"..", 1}}), listOf({901, {"fox", 1}})}) {
    server_.Put("/prod/stars-drawing.json", answer);
    const auto manifest =
        scope_->Resolve<ContentManifestService>().GetManifestAsync<StarsDrawingData>(Manifest(), {});
    while (!manifest.IsFinished()) WebClient::Current().Finish(), FrameLoop::Current().Step(0.01);
    EXPECT_TRUE(ToJson(*manifest.Result()) == good) << answer.substr(0, 80);
  }
}

TEST_F(StarsManifestTest, TheMenuTakesTheLastOneWhenTheServerIsSlow) {
  std::promise<void> answer;
  server_.Library().set_pre_routing_handler([mayAnswer = answer.get_future().share()](const auto&, auto&) {
    mayAnswer.wait();
    return httplib::Server::HandlerResponse::Unhandled;
  });
  auto& lists = scope_->Resolve<ContentManifestService>();
  const std::vector<ManifestConfiguration> known{Manifest()};
  ContentManager manager(lists, known);
  manager.Initialize();
  const StarsCharactersSorter sorter;
  StarsMenuLoader loader(manager, lists, sorter);
  const auto characters = loader.GetCharactersAsync({});
  for (int i = 0; i < 32; ++i) FrameLoop::Current().Step(0.1);
  ASSERT_TRUE(characters.IsFinished());
  EXPECT_EQ(characters.Result().front().FileName(), "stars-fairytales-1");
}

}  // namespace
}  // namespace App::StarsDrawing
