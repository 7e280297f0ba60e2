#include "App/Startup/RunInWindow.h"
#include "App/Startup/StartApp.h"

int main(int count, char** arguments) {
  return App::RunInWindow("doodle-sheets", {arguments + 1, arguments + count}, [](const std::string& server) {
    App::StartApp({.servers = App::ServerAddresses::ShippedOr(server)});
  });
}
