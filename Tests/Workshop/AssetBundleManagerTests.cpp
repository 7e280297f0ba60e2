#include <gmock/gmock.h>

#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Net/Network.h"
#include "Net/WebClient.h"
#include "Scene/Scenes.h"
#include "Storage/Content.h"
#include "Storage/Folders.h"
#include "Storage/Zip.h"
#include "Support/LoopbackServer.h"
#include "Support/TempFolder.h"
#include "UI/UI.h"
#include "Workshop/OlderDownloads/AssetBundleManager.h"
#include "Workshop/OlderDownloads/MenuItemController.h"

namespace Workshop {
namespace {

using namespace Engine;

class AssetBundleManagerTest : public testing::Test {
 protected:
  AssetBundleManagerTest() {
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
    Network::Current().forced = Reachability::Local;
    AssetBundleManager::BaseUrl() = server_.Url("/");
    folderOnServer_ = AssetBundleManager::Url().substr(server_.Url().size());
    ZipWriter archive;
    archive.Add("Farm.scene", {});
    archive.Add("Unknown.scene", {});
    const Bytes bundle = archive.Finish();
    server_.Put(folderOnServer_ + "farm.bundle", {bundle.begin(), bundle.end()});
  }
  static void Play() {
    for (int idleFrames = 0; idleFrames < 20; ++idleFrames) {
      FrameLoop::Current().Step(0.001);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      if (WebClient::Current().IsBusy() || !Background::Current().IsIdle()) idleFrames = 0;
    }
  }
  // A new AssetBundleManager does that when it starts.
  void CheckForChanges(const std::string& checksums) {
    server_.Put(folderOnServer_ + "checksum.json", checksums);
    Scenes::Current().Persistent().AddChild("Bundles").AddComponent<AssetBundleManager>();
    Play();
  }

  TempFolder folder_;
  LoopbackServer server_;
  std::string folderOnServer_;
  Engine::Run run_;
};

TEST_F(AssetBundleManagerTest, OnlyWhatHasChangedIsDownloadedAgain) {
  const auto farm = AssetBundleManager::DownloadBundle("farm");
  Play();
  EXPECT_TRUE(farm.Result());
  EXPECT_EQ(AssetBundleManager::DownloadBundle("farm").Result(), farm.Result());
  const struct {
    const char* checksums;
    bool isKept;
  } starts[] = {{R"([{"name": "farm.bundle", "crc": "1"}, {"name": "bundle", "crc": "1"}])", true},
                {R"([{"name": "farm.bundle", "crc": "1"}, {"name": "bundle", "crc": "2"}])", true},
                {"<html>Please log in</html>", true},
                {R"([{"name": "farm.bundle", "crc": "2"}])", false}};
  for (const auto& [checksums, isKept] : starts) {
    CheckForChanges(checksums);
    EXPECT_EQ(AssetBundleManager::IsBundleDownloaded("Farm"), isKept) << checksums;
  }
}

TEST_F(AssetBundleManagerTest, AMenusItemOpensTheSceneThatItDownloads) {
  Scenes::Current().Define("Farm", [](SceneObject&) {});
  auto& item = Scenes::Current().Persistent().AddChild("Item").AddComponent<MenuItemController>();
  item.progressBarTemplate = [](SceneObject& bar) { Engine::UI::AddImage(bar, "progress").Fill(0); };
  Play();
  item.nameOfDownloadingScene = "Missing";
  item.DownloadContent();
  Play();
  item.nameOfDownloadingScene = "Farm";
  item.DownloadContent();
  item.DownloadContent();
  Play();
  EXPECT_EQ(item.progressBar.Filled()->fillAmount, 1);
  for (int i = 0; i < 60; ++i) FrameLoop::Current().Step(0.02);
  EXPECT_EQ(Scenes::Current().ActiveName(), "Farm");
}

}  // namespace
}  // namespace Workshop
