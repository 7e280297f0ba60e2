#include <gtest/gtest.h>

#include "Storage/Files.h"
#include "Support/TempFolder.h"
#include "Toolkit/Storage/AppStorage.h"
#include "Workshop/Files/SectionFiles.h"

namespace Workshop {
namespace {

using namespace Engine;
using namespace Toolkit;

class SectionFilesTest : public testing::Test {
 protected:
  SectionFilesTest() { Folders::Current().Use(folder_ / "data", folder_ / "cache"); }

  TempFolder folder_;
  Engine::Run run_;
};

TEST_F(SectionFilesTest, TextsAreFoundWhateverTheCaseOfTheirName) {
  EXPECT_EQ(SectionFiles::LoadJSON(AppSection::Parental, "Data"), std::nullopt);
  SectionFiles::SaveJSON(AppSection::Parental, "Data", "{}");
  EXPECT_EQ(SectionFiles::LoadJSON(AppSection::Parental, "dATA"), "{}");
  EXPECT_TRUE(Files::Exists(folder_ / "data/parental/data.json"));
}

TEST_F(SectionFilesTest, ADamagedPictureIsNone) {
  Files::WriteText(AppStorage::GetPath(AppSection::Parental, "a", ".png"), "no picture");
  EXPECT_FALSE(SectionFiles::LoadTexture2D(AppSection::Parental, "a"));
  EXPECT_FALSE(SectionFiles::LoadTexture2D(AppSection::Parental, "missing"));
}

}  // namespace
}  // namespace Workshop
