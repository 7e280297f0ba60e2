#include <gtest/gtest.h>

#include "Core/Run.h"
#include "Storage/Files.h"
#include "Support/TempFolder.h"
#include "Workshop/Testers/StoredData.h"

namespace Workshop {
namespace {

using namespace Engine;

TEST(StoredDataTest, IsDeletedWithoutFollowingLinks) {
  const class Run run;
  const TempFolder folder;
  const Path app = folder / "app", elsewhere = folder / "elsewhere";
  Files::WriteText(elsewhere / "letter.txt", "mine");
  Files::WriteText(app / "saves/cat/page.png", "drawn");
  std::filesystem::create_directory_symlink(elsewhere, app / "link");
  std::filesystem::create_directory_symlink(elsewhere, folder / "linked app");

  StoredData::Empty(app);
  EXPECT_TRUE(std::filesystem::is_empty(app));
  EXPECT_THROW(StoredData::Empty(folder / "linked app"), Failure);
  EXPECT_EQ(Files::ReadText(elsewhere / "letter.txt"), "mine");
  EXPECT_NO_THROW(StoredData::Empty(folder / "none"));
}

}  // namespace
}  // namespace Workshop
