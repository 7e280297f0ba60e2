#include <gtest/gtest.h>

#include <map>
#include <string>

#include "Workshop/Services/Collections.h"

namespace Workshop {
namespace {

std::map<std::string, double> SharesOfOrders(void (*shuffle)(std::string&)) {
  constexpr int Rounds = 20000;
  std::map<std::string, double> shares;
  for (int i = 0; i < Rounds; ++i) {
    std::string list = "abc";
    shuffle(list);
    shares[list] += 1.0 / Rounds;
  }
  return shares;
}

TEST(Collections, ShufflesKeepTheirOdds) {
  const Engine::Run run;
  Engine::OfRun<Engine::Random>().Seed(1);
  const auto biased = SharesOfOrders([](std::string& list) { ListExtension::Shuffle(list); });
  const auto fair = SharesOfOrders([](std::string& list) { ActionsUtils::ShuffleList(list); });
  const auto fresh = SharesOfOrders([](std::string& list) { Collections::Shuffle(list); });
  for (const char* order : {"abc", "acb", "cab", "bac", "bca", "cba"}) {
    const bool isLikely = std::string("abc acb cab").find(order) != std::string::npos;
    EXPECT_NEAR(biased.at(order), isLikely ? 2 / 9.0 : 1 / 9.0, 0.02) << order;
    EXPECT_NEAR(fair.at(order), 1 / 6.0, 0.02) << order;
    EXPECT_NEAR(fresh.at(order), 1 / 6.0, 0.02) << order;
  }
}

}  // namespace
}  // namespace Workshop
