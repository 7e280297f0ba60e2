#include <gmock/gmock.h>

#include "Core/Failure.h"
#include "Core/Run.h"
#include "Engine/Skeleton/Characters.h"
#include "Skeleton/AnimationState.h"

namespace Engine::Tests {
namespace {

using testing::ElementsAre;

class AnimationStateTests : public testing::Test, public Tracked {
 public:
  AnimationStateTests() {
    state.started.Add(*this, &AnimationStateTests::OnStart);
    state.interrupted.Add(*this, &AnimationStateTests::OnInterrupt);
    state.ended.Add(*this, &AnimationStateTests::OnEnd);
    state.completed.Add(*this, &AnimationStateTests::OnComplete);
    state.userEvent.Add(*this, &AnimationStateTests::OnUser);
  }
  void OnStart(TrackEntry& entry) { heard.push_back("start " + entry.Name()); }
  void OnInterrupt(TrackEntry& entry) { heard.push_back("interrupt " + entry.Name()); }
  void OnEnd(TrackEntry& entry) { heard.push_back("end " + entry.Name()); }
  void OnComplete(TrackEntry& entry) { heard.push_back("complete " + entry.Name()); }
  void OnUser(TrackEntry&, const AnimationEvent& event) { heard.push_back(event.name + " " + event.text); }
  void PlayHold(TrackEntry& entry) {
    entry.completed.Remove(*this, &AnimationStateTests::PlayHold);
    entry.timeScale = 0;
    state.SetAnimation(0, "hold", true);
  }

  void Pass(float seconds) {
    state.Advance(seconds);
    state.Apply(skeleton);
    skeleton.UpdateWorld();
  }
  std::vector<std::string> Heard() { return std::exchange(heard, {}); }

  Engine::Run run;
  std::shared_ptr<const SkeletonData> data = ReadSmall();
  Skeleton skeleton{data};
  AnimationState state{data};
  Bone& head = *skeleton.FindBone("head");
  Slot& hat = *skeleton.FindSlot("hat");
  std::vector<std::string> heard;
};

TEST_F(AnimationStateTests, KeysMoveEverythingThatTheyName) {
  state.SetAnimation(0, "turn", false);
  Pass(0);
  EXPECT_FLOAT_EQ(2, head.pose.scaleX);
  EXPECT_FLOAT_EQ(0, hat.color.a);
  EXPECT_EQ("hat", hat.Shown()->name);
  Pass(0.25f);
  EXPECT_FLOAT_EQ(90, head.pose.rotation) << "stepped until the next key";
  EXPECT_FLOAT_EQ(1.125f, head.pose.x);
  Pass(0.5f);
  EXPECT_FLOAT_EQ(90 + 135, head.pose.rotation);
  EXPECT_FLOAT_EQ(0.75f, hat.color.g);
  EXPECT_EQ(nullptr, hat.Shown());
  EXPECT_THAT(skeleton.DrawOrder(), ElementsAre(1, 2, 0, 3));
  Pass(10);
  EXPECT_FLOAT_EQ(270, head.pose.rotation) << "the last pose stays";
}

TEST_F(AnimationStateTests, CurvesAndBentMeshesFollowTheirHandles) {
  state.SetAnimation(0, "bend", false);
  Pass(0.5f);
  EXPECT_NEAR(1.5f, head.pose.x, 1e-4f);
  EXPECT_NEAR(0.5f, skeleton.FindBone("tip")->pose.y, 1e-4f);
  ASSERT_EQ(4u, skeleton.FindSlot("soft")->deform.size());
  EXPECT_FLOAT_EQ(0.05f, skeleton.FindSlot("soft")->deform[1].y);
  EXPECT_FLOAT_EQ(0.1f, skeleton.FindSlot("soft")->deform[2].x);
  Pass(0.25f);
  EXPECT_GT(head.pose.x, 1.8f);
  Pass(0.25f);
  state.SetEmptyAnimation(0, 0.5f);
  Pass(0.25f);
  EXPECT_FLOAT_EQ(0.05f, skeleton.FindSlot("soft")->deform[1].y) << "half of the way back";
}

TEST_F(AnimationStateTests, WhatAnAnimationMovedGoesBackWhenAnotherPlays) {
  state.SetAnimation(0, "turn", false);
  Pass(0.75f);
  state.SetAnimation(0, "hold", true);
  Pass(0);
  EXPECT_FLOAT_EQ(90, head.pose.rotation);
  EXPECT_EQ("hat", hat.Shown()->name);
  EXPECT_THAT(skeleton.DrawOrder(), ElementsAre(0, 1, 2, 3));
}

TEST_F(AnimationStateTests, WhatTheAppSetsStaysWhileAnimationsRun) {
  state.SetAnimation(0, "turn", false);
  skeleton.SetAttachment("body", "other");
  skeleton.FindSlot("body")->color = Black;
  skeleton.SetAttachment("hat", "");
  Pass(0.75f);
  state.SetAnimation(0, "hold", true);
  Pass(0.1f);
  EXPECT_EQ("other", skeleton.FindSlot("body")->Shown()->name);
  EXPECT_EQ(Black, skeleton.FindSlot("body")->color);
  EXPECT_EQ(nullptr, hat.Shown());
}

TEST_F(AnimationStateTests, AnimationsFadeIntoEachOther) {
  state.SetAnimation(0, "turn", false);
  Pass(1);
  state.SetAnimation(0, "bend", false)->mixDuration = 1;
  Pass(0.25f);
  EXPECT_FLOAT_EQ(90 + 180 * 0.75f, head.pose.rotation);
  state.SetEmptyAnimation(0, 0.5f);
  Heard();
  Pass(0.5f);
  EXPECT_FLOAT_EQ(90, head.pose.rotation);
  EXPECT_THAT(Heard(), ElementsAre("complete ", "end turn", "end bend"));
}

TEST_F(AnimationStateTests, HigherTracksLieOverLowerOnes) {
  state.SetAnimation(1, "bend", false);
  state.SetAnimation(0, "turn", false);
  Pass(1);
  EXPECT_FLOAT_EQ(2, head.pose.x);
  EXPECT_FLOAT_EQ(1, head.pose.y);
}

TEST_F(AnimationStateTests, LoopsTellTheirEventsAndEachEnd) {
  state.SetAnimation(0, "turn", true);
  Pass(0);
  EXPECT_THAT(Heard(), ElementsAre("start turn", "sound step"));
  Pass(0.5f);
  EXPECT_THAT(Heard(), ElementsAre("sound jump"));
  Pass(1.25f);
  EXPECT_THAT(Heard(), ElementsAre("complete turn", "sound step", "sound jump"));
  EXPECT_FLOAT_EQ(0.75f, state.Current(0)->AnimationTime());
}

TEST_F(AnimationStateTests, HandlersMayPlayTheNextAnimation) {
  const auto turn = state.SetAnimation(0, "turn", false);
  turn->completed.Add(*this, &AnimationStateTests::PlayHold);
  Heard();
  Pass(1.5f);
  EXPECT_THAT(Heard(),
              ElementsAre("sound step", "sound jump", "complete turn", "interrupt turn", "start hold"));
  EXPECT_EQ("hold", state.Current(0)->Name());
  Pass(0.5f);
  EXPECT_THAT(Heard(), ElementsAre("complete hold", "end turn"));
}

TEST_F(AnimationStateTests, QueuedAnimationsFollowWithoutLosingTime) {
  state.AddAnimation(0, "hold", false);
  state.AddAnimation(0, "hold", false);
  state.AddAnimation(0, "turn", true);
  Pass(1);
  EXPECT_EQ("turn", state.Current(0)->Name());
  EXPECT_NEAR(0.2f, state.Current(0)->AnimationTime(), 1e-5f);
}

TEST_F(AnimationStateTests, ClearedTracksLeaveThePoseAsItIs) {
  state.SetAnimation(0, "turn", false);
  Pass(0.75f);
  Heard();
  state.ClearTracks();
  EXPECT_THAT(Heard(), ElementsAre("interrupt turn", "end turn"));
  Pass(0.1f);
  EXPECT_FLOAT_EQ(90 + 135, head.pose.rotation);
  EXPECT_EQ(nullptr, state.Current(0));
}

TEST_F(AnimationStateTests, AMissingAnimationIsNamed) {
  try {
    state.SetAnimation(0, "fly", false);
    FAIL();
  } catch (const Failure& why) {
    EXPECT_STREQ("Small has no animation \"fly\"", why.what());
  }
  EXPECT_EQ(nullptr, state.Current(0));
}

}  // namespace
}  // namespace Engine::Tests
