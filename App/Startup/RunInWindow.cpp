#include "App/Startup/RunInWindow.h"

#include <cstdio>
#include <exception>

#include "App/Startup/IntroScene.h"
#include "Audio/Audio.h"
#include "Device/AppLife.h"
#include "Device/LinuxDevice.h"
#include "Device/ProcessCalls.h"
#include "Graphics/Screen.h"
#include "Graphics/Window.h"
#include "Storage/Folders.h"

namespace App {

using namespace Engine;

int RunInWindow(const std::string& folderName, const std::function<void()>& start) try {
  const Run run;
  Device::Use(std::make_shared<LinuxDevice>());
  Folders::Current().UseHomeFolders(folderName);
  if (!ProcessCalls::ClaimFolder(Folders::Current().Persistent())) {
    std::fprintf(stderr, "The app is open already: its window comes to the front.\n");
    return 0;
  }
  WindowSettings::Current().title = Device::Current().facts.product;
  Screen::Current().Set(1280, 800);
  Startup::ReadIntroAhead();
  OpenApp();
  Audio::Current().Open();
  start();
  RunUntilQuit();
  LeaveApp();
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "The app can't go on: %s\n", error.what());
  return 1;
}

}  // namespace App
