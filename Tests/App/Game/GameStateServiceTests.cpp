#include <gmock/gmock.h>

#include "App/Game/GameStateService.h"
#include "Core/Run.h"

namespace App::Game {
namespace {

using testing::ElementsAre;

std::vector<State> StatesOf(const std::shared_ptr<StateNode>& head) {
  std::vector<State> states;
  for (const StateNode* node = head.get(); node; node = node->next.get()) states.push_back(node->state);
  return states;
}

TEST(StateNodeDataTest, MakesTheChainOfEachKindOfGame) {
  EXPECT_THAT(StatesOf(StateNodeData::Get(State::DotToDot)), ElementsAre(State::DotToDot, State::MainMenu));
  EXPECT_THAT(StatesOf(StateNodeData::Get(true, false)),
              ElementsAre(State::AutoDrawing, State::Coloring, State::Animation));
  EXPECT_THAT(StatesOf(StateNodeData::Get(false, true)), ElementsAre(State::Drawing, State::Animation));
}

TEST(GameStateServiceTest, StepsWithinItsChainOnly) {
  const Engine::Run run;
  GameStateService service;
  EXPECT_EQ(service.CurrentState(), State::MainMenu);
  EXPECT_EQ(service.PreviousState(), State::MainMenu);

  service.Initialize(StateNodeData::Get(false, false));
  EXPECT_EQ(service.PreviousState(), State::Gallery);
  EXPECT_EQ(service.NextState(), State::Coloring);
  service.MovePrevious();
  EXPECT_EQ(service.PreviousState(), State::Gallery);

  service.MoveNext();
  service.MoveNext();
  service.MoveNext();
  EXPECT_EQ(service.CurrentState(), State::Animation);
  EXPECT_EQ(service.PreviousState(), State::Coloring);
  service.MovePrevious();
  EXPECT_EQ(service.CurrentState(), State::Coloring);
  EXPECT_EQ(service.PreviousState(), State::Animation);
  service.ResetState();
  EXPECT_EQ(service.CurrentState(), State::Drawing);
}

}  // namespace
}  // namespace App::Game
