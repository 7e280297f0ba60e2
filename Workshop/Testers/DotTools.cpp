#include "Workshop/Testers/DotTools.h"

#include "App/Modes/DotToDot/Game/DotToDotJoiningStage.h"
#include "Async/Waits.h"
#include "Scene/Scenes.h"

namespace Workshop {
namespace {

using namespace App::DotToDot;

template <class Service>
Service& OfTheGame() {
  SceneObject* game = Scenes::Current().Find("DotToDotGameplay");
  if (!game) throw Failure("No picture of dots is open");
  return game->OwnScope()->Resolve<Service>();
}

Task<> JoinNext() {
  OfTheGame<DotToDotLineDragController>().CompleteLine();
  co_return;
}

Task<> JoinAll() {
  while (OfTheGame<DotToDotLineDragController>().HasActiveLine()) {
    co_await JoinNext();
    co_await NextFrame();
  }
}

Task<> RunStar() {
  OfTheGame<DotToDotJoiningStage>().ReplayWinRun();
  co_return;
}

}  // namespace

void AddDotTools(DeveloperConsole& console) {
  console.AddAction("Join two dots", JoinNext);
  console.AddAction("Join all dots", JoinAll);
  console.AddAction("Run the star", RunStar);
}

}  // namespace Workshop
