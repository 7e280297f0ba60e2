#include <gtest/gtest.h>

#include "App/Modes/StarsDrawing/Game/Flow/GameState.h"

namespace App::StarsDrawing {
namespace {

class GameStateTests : public testing::Test, public Tracked {
 protected:
  GameStateTests() {
    Note(state_.GameLevelStarted, "level");
    Note(state_.GameLevelRestarted, "anew");
    Note(state_.AllGameStepsCompleted, "all");
    Note(state_.AutoCompleteFinished, "whole");
    NoteStep(state_.GameStepStarted, "+");
    NoteStep(state_.GameStepCompleted, "!");
    NoteStep(state_.ReturnToPreviousStep, "-");
    NoteStep(state_.ResetCurrentStep, "~");
    NoteStep(state_.AutoCompleteStep, "=");
    state_.SetGameLevel(std::make_shared<StarsInitData>(StarsInitData{.GameSteps = {{"a"}, {"b"}}}));
  }
  void Note(Event<>& event, std::string word) {
    event.Add({*this, [this, word] { told_ += word + " "; }});
  }
  void NoteStep(Event<>& event, std::string sign) {
    event.Add({*this, [this, sign] { told_ += sign + state_.CurrentStep().Slot + " "; }});
  }
  std::string Told() { return std::exchange(told_, ""); }

  GameState state_;
  std::string told_;
};

TEST_F(GameStateTests, GoesThroughTheStepsAndBack) {
  state_.StartLevel();
  EXPECT_EQ("level +a ", Told());
  state_.PreviousGameStep();
  EXPECT_EQ("", Told());
  state_.NextGameStep();
  EXPECT_EQ("!a +b ", Told());
  EXPECT_TRUE(state_.HasCompletedSteps());
  state_.ResetCurrentGameStep();
  state_.PreviousGameStep();
  EXPECT_EQ("~b +b -b +a ", Told());
  EXPECT_FALSE(state_.HasCompletedSteps());
  state_.NextGameStep();
  state_.NextGameStep();
  EXPECT_EQ("!a +b !b all ", Told());
  state_.RestartLevel();
  EXPECT_EQ("anew +a ", Told());
}

TEST_F(GameStateTests, AFinishedOneIsThereAtOnce) {
  state_.AutoComplete();
  EXPECT_EQ("level =a =b whole ", Told());
  state_.NextGameStep();
  state_.ResetCurrentGameStep();
  EXPECT_EQ("", Told());
}

}  // namespace
}  // namespace App::StarsDrawing
