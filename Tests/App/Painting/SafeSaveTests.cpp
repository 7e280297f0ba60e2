#include <gtest/gtest.h>

#include "App/Painting/Progress/SafeSave.h"
#include "Core/Run.h"
#include "Storage/Saves.h"

namespace App::Painting {
namespace {

// Runs out of memory so many times.
struct Work : SafeSave {
  bool isChanged = true, isSaved = false;
  mutable int failingLooks = 0;
  int failingSaves = 0;

  bool HasChanges() const override {
    if (failingLooks-- > 0) throw std::bad_alloc();
    return isChanged;
  }
  Task<> Save() override {
    isChanged = false;
    if (failingSaves-- > 0) throw std::bad_alloc();
    isSaved = true;
    co_return;
  }
  void NoteUnsaved() override { isChanged = true; }
};

class SafeSaveTest : public testing::Test, public Tracked {
 protected:
  SafeSaveTest() {
    Saves::Current().Failed.Add({*this, [this](const std::exception_ptr&) { ++timesTold_; }});
  }

  Engine::Run run_;
  Work work_;
  int timesTold_ = 0;
};

TEST_F(SafeSaveTest, OneFailureOnLeavingLosesNothing) {
  for (int* failing : {&work_.failingLooks, &work_.failingSaves}) {
    work_.isChanged = true, work_.isSaved = false;
    *failing = 1;
    EXPECT_EQ(work_.SaveForTheLastTime().Outcome(), Outcome::Done);
    EXPECT_TRUE(work_.isSaved);
  }
  EXPECT_EQ(timesTold_, 0);
}

TEST_F(SafeSaveTest, WhatFailedIsSavedWithTheNextSave) {
  work_.failingSaves = 100;
  EXPECT_EQ(work_.SaveProgressAsync().Outcome(), Outcome::Done);
  work_.failingSaves = 0;
  EXPECT_EQ(work_.SaveForTheLastTime().Outcome(), Outcome::Done);
  EXPECT_TRUE(work_.isSaved);
  EXPECT_EQ(timesTold_, 0);
}

TEST_F(SafeSaveTest, WhatCantBeSavedAtAllIsToldAndLetsTheChildLeave) {
  work_.failingSaves = 100;
  EXPECT_EQ(work_.SaveForTheLastTime().Outcome(), Outcome::Done);
  EXPECT_EQ(timesTold_, 1);
}

}  // namespace
}  // namespace App::Painting
