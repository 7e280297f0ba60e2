#include <gmock/gmock.h>

#include "Core/Finally.h"
#include "Core/Run.h"
#include "Storage/JsonRecord.h"
#include "Support/TempFolder.h"

namespace Engine {
namespace {

struct Progress {
  bool isFinished = false;
  std::vector<int> fields;
  void Describe(auto& member) { member("IsFinished", isFinished), member("Fields", fields); }
  bool operator==(const Progress&) const = default;
};

class JsonRecordTest : public testing::Test {
 protected:
  TempFolder folder_;
  Engine::Run run_;
  const JsonRecord<Progress> record_{folder_ / "Pictures", "cat.json"};
  const Path file_ = folder_ / "Pictures/cat.json";
};

TEST_F(JsonRecordTest, IsLoadedAsSoonAsItIsSaved) {
  EXPECT_FALSE(record_.Exists());
  EXPECT_EQ(record_.Load(), Progress());
  record_.Save({true, {1, 2}}).Forget();
  EXPECT_TRUE(record_.Exists());
  EXPECT_EQ(record_.Load(), (Progress{true, {1, 2}}));
  EXPECT_EQ(Files::ReadText(file_), R"({"IsFinished":true,"Fields":[1,2]})");
}

TEST_F(JsonRecordTest, OnlyADamagedFileIsSetAside) {
  for (const char* damaged : {"", "{\"IsFinished\":tr", "[]", R"({"Fields":"all"})"}) {
    Files::WriteText(file_, damaged);
    EXPECT_EQ(record_.Load(), Progress()) << damaged;
    EXPECT_FALSE(record_.Exists()) << damaged;
  }
  EXPECT_EQ(Files::List(folder_ / "Pictures", "damaged-cat-*.json").size(), 4);
  Files::WriteText(file_ / "lost.json", "a folder in its place");
  EXPECT_EQ(record_.Load(), Progress());
  EXPECT_FALSE(record_.Exists());
  EXPECT_EQ(Files::ReadText(folder_ / "Pictures/damaged-cat-5.json/lost.json"), "a folder in its place");

  Files::WriteText(file_, "{}");
  const Finally mend([] { FileCalls::SetProbe(nullptr); });
  FileCalls::SetProbe([](std::string_view call, const Path&) {
    if (call == "read") throw Failure("too many open files");
  });
  EXPECT_THROW(record_.Load(), Failure);
  EXPECT_TRUE(record_.Exists());
}

TEST_F(JsonRecordTest, ANameLeadsNowhereElse) {
  for (const char* name : {"../cat.json", "/cat.json", "", ".hidden"})
    EXPECT_THROW(JsonRecord<Progress>(folder_.Path(), name), Failure) << name;
}

}  // namespace
}  // namespace Engine
