#include "App/Startup/RunInWindow.h"
#include "App/Startup/StartApp.h"
#include "Workshop/StartScreen.h"

// RunWorkshop [SERVER]: an app that is started from here keeps its files apart from the user's own drawings.
int main(int count, char** arguments) {
  const std::string server = count > 1 ? arguments[1] : "";
  return App::RunInWindow("doodle-sheets-workshop", [&] {
    Workshop::DefineScenes();
    App::StartApp({.server = server, .firstScene = "Workshop"});
  });
}
