#include <gmock/gmock.h>

#include "App/Game/GameStateService.h"
#include "Core/Run.h"

namespace App::Game {
namespace {

using testing::ElementsAre;

TEST(StagesTest, EachKindOfGameHasItsOwn) {
  EXPECT_THAT(StagesOf(State::DotToDot), ElementsAre(State::DotToDot, State::MainMenu));
  EXPECT_THAT(StagesOfCharacter(true, false),
              ElementsAre(State::AutoDrawing, State::Coloring, State::Animation));
  EXPECT_THAT(StagesOfCharacter(false, true), ElementsAre(State::Drawing, State::Animation));
}

TEST(GameStateServiceTest, StepsAlongItsStagesOnly) {
  const Engine::Run run;
  GameStateService service;
  EXPECT_EQ(service.CurrentState(), State::MainMenu);
  EXPECT_EQ(service.PreviousState(), State::MainMenu);

  service.Initialize(StagesOfCharacter(false, false));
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
