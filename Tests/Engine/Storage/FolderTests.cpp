#include <gmock/gmock.h>
#include <unistd.h>

#include "Core/Failure.h"
#include "Core/Finally.h"
#include "Core/Run.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"

namespace Engine {
namespace {

constexpr uid_t Nobody = 65534, Unchanged = -1;

std::string ComplaintAbout(const Path& data, const Path& cache) {
  const Engine::Run run;
  try {
    Folders::Current().Use(data, cache);
  } catch (const Failure& failure) {
    return failure.what();
  }
  return "";
}

TEST(Folders, OneThatCannotBeWrittenIsNamed) {
  const TempFolder home;
  const Path data = home / "data", cache = home / "cache", mode = data / "coloring";
  std::filesystem::create_directories(mode);
  std::filesystem::create_directories(cache);
  for (const Path& folder : {home.Path(), data, cache, mode})
    std::filesystem::permissions(folder, std::filesystem::perms::all);
  const Finally back([] { EXPECT_TRUE(setreuid(geteuid(), Unchanged) == 0); });
  if (geteuid() == 0) ASSERT_EQ(setreuid(Nobody, Unchanged), 0);  // root may write anywhere
  EXPECT_EQ(ComplaintAbout(data, cache), "");
  for (const Path& locked : {data, cache, mode}) {
    std::filesystem::permissions(locked, std::filesystem::perms(0555));
    EXPECT_EQ(ComplaintAbout(data, cache), "can't write " + locked.string() + ": Permission denied");
    std::filesystem::permissions(locked, std::filesystem::perms::all);
  }
}

TEST(Folders, ADrawingsNameLeadsNowhereElse) {
  const TempFolder home;
  const Engine::Run run;
  Folders::Current().Use(home / "data", home / "cache");
  for (const char* name : {"../cat", "..", "a/b", ""}) {
    EXPECT_THROW(Folders::Current().SavesFolder("coloring", name), Failure) << name;
    EXPECT_THROW(Folders::Current().SavesFolder(name, "cat"), Failure) << name;
  }
}

}  // namespace
}  // namespace Engine
