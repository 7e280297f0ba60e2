#include <gmock/gmock.h>

#include <fstream>

#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Storage/Files.h"
#include "Storage/Saves.h"
#include "Support/TempFolder.h"

namespace Engine {
namespace {

using testing::ElementsAre;

class SavesTest : public testing::Test, public Tracked {
 protected:
  SavesTest() { Saves::Current().failed.Add(*this, &SavesTest::Hear); }
  ~SavesTest() override { FileCalls::SetProbe(nullptr); }

  void Hear(const std::exception_ptr& failure) {
    EXPECT_THROW(std::rethrow_exception(failure), StorageFull);
    ++failures_;
  }
  static void FillDisk() {
    FileCalls::SetProbe([](std::string_view call, const Path& path) {
      if (call == "write" || call == "create") throw StorageFull("no room for " + path.string());
    });
  }
  static void FreeDisk() { FileCalls::SetProbe(nullptr); }
  static void Wait(double seconds) {
    Background::Current().Finish();
    FrameLoop::Current().Step(seconds);
    Background::Current().Finish();
    FrameLoop::Current().Step(0);
  }
  void Save(const std::string& text) {
    FileSet set(picture_);
    set.Add("icon.png", Bytes(text.begin(), text.end()));
    Saves::Current().Save(std::move(set)).Forget();
  }
  std::string OnDisk() const {
    std::string text = "none";
    std::ifstream(picture_ / "icon.png") >> text;
    return text;
  }

  TempFolder folder_;
  const Path picture_ = folder_ / "coloring/cat";
  std::unique_ptr<Engine::Run> run_ = std::make_unique<Engine::Run>();
  int failures_ = 0;
};

TEST_F(SavesTest, AFullDiskDelaysASaveThatIsSeenAtOnce) {
  FillDisk();
  Save("new");
  EXPECT_TRUE(Files::Exists(picture_));
  EXPECT_EQ(Files::ReadText(picture_ / "icon.png"), "new");
  EXPECT_THAT(Files::List(picture_, "*.png"), ElementsAre(picture_ / "icon.png"));
  EXPECT_THAT(Files::ListFolders(folder_ / "coloring"), ElementsAre(picture_));
  Wait(0.1);
  EXPECT_EQ(failures_, 0);
  for (int i = 0; i < 10; ++i) Wait(1);
  EXPECT_EQ(failures_, 1);
  EXPECT_EQ(OnDisk(), "none");
  EXPECT_EQ(Files::ReadText(picture_ / "icon.png"), "new");
  FreeDisk();
  Wait(30);
  EXPECT_EQ(OnDisk(), "new");
}

TEST_F(SavesTest, AGameThatSavesEachTouchTellsOfAFullDiskOnce) {
  FillDisk();
  for (int touch = 0; touch < 10; ++touch) {
    Save(std::to_string(touch));
    for (int i = 0; i < 5; ++i) Wait(1);
  }
  EXPECT_EQ(failures_, 1);
  FreeDisk();
  Wait(30);
  Save("saved");
  Wait(0.1);
  FillDisk();
  Save("refused");
  for (int i = 0; i < 5; ++i) Wait(1);
  EXPECT_EQ(failures_, 2);
}

TEST_F(SavesTest, WhatTheGameKeptQuietIsToldAsSoonAsItEnds) {
  Saves::Current().TellLater();
  FillDisk();
  Save("new");
  for (int i = 0; i < 10; ++i) Wait(1);
  EXPECT_EQ(failures_, 0);
  Saves::Current().TellNow();
  Wait(0.1);
  EXPECT_EQ(failures_, 1);
  FreeDisk();
  EXPECT_TRUE(Saves::Current().Refusal());
  Saves::Current().TryAgain().Forget();
  Wait(0.1);
  EXPECT_FALSE(Saves::Current().Refusal());
  EXPECT_EQ(OnDisk(), "new");
}

TEST_F(SavesTest, WhatComesLaterStands) {
  FillDisk();
  Save("first");
  Wait(0.1);
  Files::Delete(picture_);
  EXPECT_FALSE(Files::Exists(picture_ / "icon.png"));
  Save("second");
  Wait(0.1);
  FreeDisk();
  Files::WriteText(picture_ / "icon.png", "third");
  EXPECT_EQ(Files::ReadText(picture_ / "icon.png"), "third");
  Wait(2);
  EXPECT_EQ(OnDisk(), "third");
}

TEST_F(SavesTest, TheRunsEndIsTheLastTry) {
  FillDisk();
  Save("new");
  Wait(0.1);
  FreeDisk();
  run_.reset();
  EXPECT_EQ(OnDisk(), "new");
}

TEST_F(SavesTest, ASetWhoseMarkCannotBeReadWaitsForTheNextTime) {
  Save("old");
  Wait(0.1);
  FileCalls::SetProbe([](std::string_view call, const Path& path) {
    if (call == "read" && path.filename() == "complete") throw Failure("too many open files");
  });
  Save("new");
  Wait(0.1);
  EXPECT_EQ(OnDisk(), "old");
  FreeDisk();
  EXPECT_EQ(Files::ReadText(picture_ / "icon.png"), "new");
}

TEST_F(SavesTest, ClearingNeedsNoRoom) {
  Save("old");
  Wait(0.1);
  FillDisk();
  FileSet cleared(picture_);
  cleared.Remove("icon.png");
  Saves::Current().Save(std::move(cleared)).Forget();
  EXPECT_FALSE(Files::Exists(picture_ / "icon.png"));
  Wait(0.1);
  EXPECT_EQ(OnDisk(), "none");
}

}  // namespace
}  // namespace Engine
