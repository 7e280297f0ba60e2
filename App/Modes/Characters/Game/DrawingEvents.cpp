#include "App/Modes/Characters/Game/DrawingEvents.h"

#include "App/Analytics/AnalyticsExtensions.h"
#include "Core/Time.h"
#include "Motion/ObjectTweens.h"

namespace App::Characters {

using Analytics::GetDrawingAnalyticsSceneName;
using Game::State;

namespace {

constexpr float DelayBeforeStart = 0.3f;  // a character that was drawn before is in its next stage by then

std::string StageName(State state) {
  if (state == State::Coloring) return "coloring";
  return state == State::Animation ? "animation" : "drawing";
}

}  // namespace

DrawingEvents::DrawingEvents(Analytics::AnalyticsSender& sender, const Game::GameStateService& states,
                             const ChosenCharacter& chosen)
    : _sender(sender), _states(states), _chosen(chosen), _stageBegan(Time::RealNow()) {
  _sender.currentCharacter = _chosen.name;
}

std::string DrawingEvents::Seconds() const {
  return Analytics::GetAnalyticsRoundTime(Time::RealNow() - _stageBegan);
}

void DrawingEvents::ChangeStage(State next) {
  _sender.HandleSceneUnloaded(GetDrawingAnalyticsSceneName(_states.CurrentState()));
  _sender.HandleSceneLoaded(GetDrawingAnalyticsSceneName(next));
}

void DrawingEvents::Started(int totalLines) {
  _stageBegan = Time::RealNow();
  Analytics::AnalyticsSender::TryIncrementUniqueImagesStarted(_chosen.name);
  KillTweens(*this);
  CallLater(*this, DelayBeforeStart, [this, totalLines] { TellStart(totalLines); });
}

void DrawingEvents::TellStart(int totalLines) {
  if (_states.CurrentState() == State::Drawing)
    _sender.SendImageRelatedEvent("ds_start_drawing_game", {{"total_lines", std::to_string(totalLines)}});
  if (_states.CurrentState() == State::Coloring) _sender.SendImageRelatedEvent("ds_start_coloring_game");
}

void DrawingEvents::FinishedTracing(int totalLines) {
  _sender.SendImageRelatedEvent("ds_finished_drawing_game",
                                {{"duration", Seconds()}, {"total_lines", std::to_string(totalLines)}});
  ChangeStage(_states.NextState());
  _sender.SendImageRelatedEvent("ds_start_" + StageName(_states.NextState()) + "_game");
  Analytics::AnalyticsSender::TryIncrementUniqueImagesFinished(_chosen.name);
}

void DrawingEvents::BeganColoring() { _stageBegan = Time::RealNow(); }

void DrawingEvents::FinishedColoring() {
  _sender.SendButtonEvent("btn_play");
  _sender.SendImageRelatedEvent("ds_finished_coloring_game", {{"duration", Seconds()}});
  ChangeStage(State::Animation);
}

void DrawingEvents::BeganAnimation() {
  _sender.SendImageRelatedEvent("ds_start_animation_game");
  _stageBegan = Time::RealNow();
}

void DrawingEvents::ReturnsToColoring() {
  _sender.SendButtonEvent("btn_to_coloring");
  ChangeStage(State::Coloring);
}

void DrawingEvents::Cleared() {
  _sender.SendImageRelatedEvent("ds_stop_coloring_game", {{"duration", Seconds()}});
  BeginsAnew();
}

void DrawingEvents::BeginsAnew() {
  if (_states.CurrentState() != State::Drawing) ChangeStage(State::Drawing);
}

void DrawingEvents::Left(int linesFinished, int totalLines) {
  Analytics::AnalyticsParameters parameters;
  if (_states.CurrentState() == State::Drawing)
    parameters = {{"lines_finished", std::to_string(linesFinished)},
                  {"total_lines", std::to_string(totalLines)}};
  parameters.push_back({"duration", Seconds()});
  _sender.SendImageRelatedEvent("ds_stop_" + StageName(_states.CurrentState()) + "_game", parameters);
  HandOverStage();
}

void DrawingEvents::HandOverStage() {
  _sender.secondsOnLastGameplayScene = Seconds();
  _sender.lastGameplaySceneName = GetDrawingAnalyticsSceneName(_states.CurrentState());
}

}  // namespace App::Characters
