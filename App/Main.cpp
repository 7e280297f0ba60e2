#include <cstdio>
#include <exception>

#include "App/Startup/IntroScene.h"
#include "App/Startup/StartApp.h"
#include "Audio/Audio.h"
#include "Device/AppLife.h"
#include "Device/LinuxDevice.h"
#include "Device/ProcessCalls.h"
#include "Graphics/Screen.h"
#include "Graphics/Window.h"
#include "Storage/Folders.h"

using namespace Engine;

// DoodleSheets [SERVER]: with the address of a server to try, as ./serve is one.
int main(int count, char** arguments) try {
  const Run run;
  Device::Use(std::make_shared<LinuxDevice>());
  Folders::Current().UseHomeFolders("doodle-sheets");
  if (!ProcessCalls::ClaimFolder(Folders::Current().Persistent())) {
    std::fprintf(stderr, "The app is open already: its window comes to the front.\n");
    return 0;
  }
  WindowSettings::Current().title = Device::Current().facts.product;
  Screen::Current().Set(1280, 800);
  App::Startup::ReadIntroAhead();
  OpenApp();
  Audio::Current().Open();
  App::StartApp({.server = count > 1 ? arguments[1] : ""});
  RunUntilQuit();
  LeaveApp();
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "The app can't go on: %s\n", error.what());
  return 1;
}
