/*
 * Reports the stages of a picture to analytics and to the server. Started, StartedStage and
 * ReturnedToColoring set _stageBegan, and the finishing and stopping events measure their duration
 * from it, so one of those three has to come first. The names of stages are taken from the state
 * at the moment of the call.
 */
#include "App/Modes/PageDrawing/Game/DrawingEvents.h"

#include "App/Analytics/AnalyticsExtensions.h"
#include "Core/Time.h"

namespace App::PageDrawing {

using Game::State;

namespace {

// States other than Coloring and Animation, AutoDrawing among them, are reported as drawing.
std::string StageName(State state) {
  if (state == State::Coloring) return "coloring";
  return state == State::Animation ? "animation" : "drawing";
}

}  // namespace

Analytics::AnalyticsParameterInfo DrawingEvents::Duration() const {
  return {"duration", Analytics::GetAnalyticsRoundTime(Time::RealNow() - _stageBegan)};
}

void DrawingEvents::SendToServer(const std::string& eventName) {
  _server.SendEvent(eventName,
                    {{"image_id", _content.CurrentLevel},
                     {"game_id", Analytics::GetDrawingAnalyticsSceneName(_states.CurrentState())}});
}

void DrawingEvents::Started(int totalLines) {
  _stageBegan = Time::RealNow();
  // The sender needs the level before the image events that follow.
  _sender.CurrentLevel = _content.CurrentLevel;
  Analytics::AnalyticsSender::TryIncrementUniqueImagesStarted(_content.CurrentLevel);
  // Going on in another state, such as AutoDrawing, is no new start of drawing; the server is
  // still told.
  if (_states.CurrentState() == State::Drawing)
    _sender.SendImageRelatedEvent("ds_start_drawing_game", {{"total_lines", std::to_string(totalLines)}});
  SendToServer("game-start");
}

void DrawingEvents::FinishedTracing(int totalLines) {
  _sender.SendImageRelatedEvent("ds_finished_drawing_game",
                                {Duration(), {"total_lines", std::to_string(totalLines)}});
  Analytics::AnalyticsSender::TryIncrementUniqueImagesFinished(_content.CurrentLevel);
  SendToServer("game-complete");
}

void DrawingEvents::StartedStage() {
  _stageBegan = Time::RealNow();
  _sender.SendImageRelatedEvent("ds_start_" + StageName(_states.CurrentState()) + "_game");
  SendToServer("game-start");
}

void DrawingEvents::FinishedColoring() {
  _sender.SendButtonEvent("btn_play");
  _sender.SendImageRelatedEvent("ds_finished_coloring_game", {Duration()});
  SendToServer("game-complete");
}

void DrawingEvents::ReturnedToColoring() {
  _sender.SendButtonEvent("btn_to_coloring");
  // Colouring is timed from the return, without the time spent on the animation.
  _stageBegan = Time::RealNow();
  SendToServer("game-start");
}

void DrawingEvents::Cleared() {
  SendToServer("game-complete");
  _sender.SendImageRelatedEvent("ds_stop_coloring_game", {Duration()});
}

void DrawingEvents::Left(int linesFinished, int totalLines) {
  Analytics::AnalyticsParameters parameters{Duration()};
  // Line counts mean something while drawing alone: leaving after 5 of 12 lines sends both numbers
  // with the duration, leaving later just the duration.
  if (_states.CurrentState() == State::Drawing)
    parameters = {{"lines_finished", std::to_string(linesFinished)},
                  {"total_lines", std::to_string(totalLines)},
                  Duration()};
  _sender.SendImageRelatedEvent("ds_stop_" + StageName(_states.CurrentState()) + "_game", parameters);
}

}  // namespace App::PageDrawing
