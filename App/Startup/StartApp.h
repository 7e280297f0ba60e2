#pragma once
#include "App/Startup/ServerAddresses.h"

namespace App {

struct StartSettings {
  ServerAddresses servers = ServerAddresses::ForTrying();
  std::string firstScene = "Intro";
};

// Builds the app inside the current run, whose device, folders and window settings must stand:
// 1. The device's language is taken, and every feature defines its scenes and templates.
// 2. The mixer gets its groups, the screen is turned sideways, and touches are handed to what they hit.
// 3. The services of the whole run are built.
// 4. The first scene is asked for; it appears in the first frame.
void StartApp(const StartSettings& settings = {});

}  // namespace App
