#include <gtest/gtest.h>

#include "Scene/Scenes.h"
#include "Workshop/Files/DataLoader.h"

namespace Workshop {
namespace {

using namespace Engine;

TEST(DataLoaderTest, AssetsAreFetchedByName) {
  const Engine::Run run;
  struct Limits {
    int most = 3;
  };
  SettingsAssets::Get<Limits>("Assets/Settings/Limits.asset").most = 4;
  auto& loader = Scenes::Current().Persistent().AddChild("Loader").AddComponent<DataLoader<Limits>>();
  int most = 0, failures = 0;
  loader.onLoadSuccess.Add(loader, [&](Limits& limits) { most = limits.most; });
  loader.onLoadFail.Add(loader, [&] { ++failures; });
  loader.LoadAsset();
  loader.assetName = "Limits";
  loader.LoadAsset();
  EXPECT_EQ(failures, 1);
  EXPECT_EQ(most, 4);
}

}  // namespace
}  // namespace Workshop
