#include "App/Startup/RunInWindow.h"
#include "App/Startup/StartApp.h"

// DoodleSheets [SERVER]: with the address of a server to try, as ./serve is one.
int main(int count, char** arguments) {
  const std::string server = count > 1 ? arguments[1] : "";
  return App::RunInWindow("doodle-sheets", [&] { App::StartApp({.server = server}); });
}
