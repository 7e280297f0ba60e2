#include <gmock/gmock.h>

#include "Core/Log.h"
#include "Core/Run.h"
#include "Device/Device.h"
#include "Scene/Scenes.h"
#include "Storage/Files.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"
#include "Toolkit/Storage/AppSavedPrefs.h"
#include "Toolkit/Storage/AppStorage.h"

namespace Toolkit {
namespace {

using namespace Engine;

class ToolkitStorage : public testing::Test {
 protected:
  ToolkitStorage() { Folders::Current().Use(folder_ / "data", folder_ / "cache"); }

  TempFolder folder_;
  Engine::Run run_;
};

TEST_F(ToolkitStorage, KeysNeverChange) {
  Device::Current().facts.product = "Doodle Sheets! 2";
  const struct {
    AppSection section;
    AppStorageKey key;
    std::string name;
  } cases[] = {{AppSection::Core, AppStorageKey::MusicVolume, "[Core]-[MusicVolume]"},
               {AppSection::Core, AppStorageKey::SfxVolume, "[Core]-[SfxVolume]"},
               {AppSection::Core, AppStorageKey::ThematicMode, "[Core]-[ThematicMode]"},
               {AppSection::Parental, AppStorageKey::ImagesMd5, "[Parental]-[ImagesMd5]"}};
  for (const auto& [section, key, name] : cases)
    EXPECT_EQ(AppSavedPrefs::GetKey(section, key), "VexiLom-[DoodleSheets!2]-" + name + "-[]");
  EXPECT_EQ(AppStorage::GetPath(AppSection::Parental, "Data", ".json"), folder_ / "data/parental/data.json");
}

TEST_F(ToolkitStorage, ListsGrowByParts) {
  AppSavedPrefs::AddString(AppSection::Parental, AppStorageKey::ImagesMd5, "a", "");
  AppSavedPrefs::AddString(AppSection::Parental, AppStorageKey::ImagesMd5, "b", "");
  EXPECT_EQ(AppSavedPrefs::GetString(AppSection::Parental, AppStorageKey::ImagesMd5, ""), "a,b,");
}

TEST_F(ToolkitStorage, NamesCantLeaveTheirFolder) {
  for (const char* name : {"../x", "a/b", "..", "a\\b", ""})
    EXPECT_THROW(AppStorage::GetPath(AppSection::Parental, name, ".png"), Failure) << name;
}

}  // namespace
}  // namespace Toolkit
