#pragma once
#include <string>

namespace App {

struct StartSettings {
  std::string server;  // in place of the app's own servers, for tests; empty: those
};

// Defines the app's scenes and asks for the first one. Run, device, folders and window settings exist by then.
void StartApp(const StartSettings& settings = {});

}  // namespace App
