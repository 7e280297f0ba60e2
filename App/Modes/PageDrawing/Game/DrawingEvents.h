#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Game/GameStateService.h"
#include "App/Modes/PageDrawing/Content/DrawingContentService.h"

namespace App::PageDrawing {

// Tells what the child does with a character, and how long it takes for each stage.
class DrawingEvents {
 public:
  DrawingEvents(Analytics::AnalyticsSender& sender, Analytics::MMP::AnalyticsSender& server,
                const Game::GameStateService& states, const DrawingContentService& content)
      : _sender(sender), _server(server), _states(states), _content(content) {}

  void Started(int totalLines);          // the picture, in whatever stage
  void FinishedTracing(int totalLines);  // before the next stage
  void StartedStage();
  void FinishedColoring();
  void ReturnedToColoring();
  void Cleared();
  void Left(int linesFinished, int totalLines);
  void TappedCharacter() { _sender.SendImageRelatedEvent("ds_animation_anim_clicked"); }

 private:
  Analytics::AnalyticsParameterInfo Duration() const;
  void SendToServer(const std::string& eventName);

  Analytics::AnalyticsSender& _sender;
  Analytics::MMP::AnalyticsSender& _server;
  const Game::GameStateService& _states;
  const DrawingContentService& _content;
  double _stageBegan = 0;  // on the clock of Time::RealNow
};

}  // namespace App::PageDrawing
