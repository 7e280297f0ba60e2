// Serve [ANSWERS]: a server for trying the app, until it is stopped. The README tells how it can answer.
#include <unistd.h>

#include <cstdio>

#include "Core/Run.h"
#include "Storage/Content.h"
#include "Support/AppServer.h"

int main(int count, char** arguments) try {
  constexpr int port = 8080;
  std::setvbuf(stdout, nullptr, _IOLBF, 0);
  const Engine::Run run;
  AppServer server(Engine::Content::Root(), port);
  if (count > 1) server.content.Answer(ServedContent::AnswersOf(arguments[1]));
  std::printf("The app's server is at %s\n", server.Url().c_str());
  for (std::size_t shown = 0;; sleep(1))
    for (const auto taken = server.statistics.Taken(); shown < taken.size(); ++shown)
      std::puts(taken[shown].c_str());
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
