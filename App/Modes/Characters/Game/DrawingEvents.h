#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Game/GameStateService.h"
#include "App/Modes/Characters/Content/ChosenCharacter.h"

namespace App::Characters {

// Tells what the child does with a character, and how long it takes for each stage. To the statistics, every
// stage is a screen and a game of its own.
class DrawingEvents : public Tracked {
 public:
  DrawingEvents(Analytics::AnalyticsSender& sender, const Game::GameStateService& states,
                const ChosenCharacter& chosen);

  void Started(int totalLines);          // the picture, in whatever stage
  void FinishedTracing(int totalLines);  // to be called before the next stage begins
  void BeganColoring();
  void FinishedColoring();
  void BeganAnimation();
  void ReturnsToColoring();  // to be called before the stage changes
  void Cleared();
  void BeginsAnew();
  void Left(int linesFinished, int totalLines);
  void HandOverStage();  // the next event about a closed screen names the child's stage
  void TappedCharacter() { _sender.SendImageRelatedEvent("ds_animation_anim_clicked"); }

 private:
  void TellStart(int totalLines);
  void ChangeStage(Game::State next);
  std::string Seconds() const;

  Analytics::AnalyticsSender& _sender;
  const Game::GameStateService& _states;
  const ChosenCharacter& _chosen;
  double _stageBegan = 0;  // on the clock of Time::RealNow
};

}  // namespace App::Characters
