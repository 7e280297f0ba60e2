#include "Device/AppLife.h"

#include <SDL.h>

#include <chrono>
#include <thread>

#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Core/Finally.h"
#include "Core/Time.h"
#include "Device/Device.h"
#include "Device/ProcessCalls.h"
#include "Device/SystemAlertView.h"
#include "Graphics/Window.h"
#include "Input/Input.h"
#include "Input/WindowInput.h"
#include "Net/WebClient.h"
#include "Scene/AppEvents.h"
#include "Scene/Scenes.h"
#include "Storage/Preferences.h"

namespace Engine {
namespace {

// What the window tells of the app's life.
struct WindowWatch : Tracked {
  WindowWatch() { Window::Current().SystemEvent.Add(*this, &WindowWatch::React); }

  void React(const SDL_Event& event) {
    if (event.type == SDL_QUIT) Device::Current().Quit();
    if (event.type != SDL_WINDOWEVENT) return;
    AppEvents& app = AppEvents::Current();
    switch (event.window.event) {
      case SDL_WINDOWEVENT_FOCUS_GAINED:
        return app.focusChanged(true);
      case SDL_WINDOWEVENT_FOCUS_LOST:
        return app.focusChanged(false);
      case SDL_WINDOWEVENT_MINIMIZED:
        return PauseApp();
      case SDL_WINDOWEVENT_RESTORED:
        return app.resumed();
      default:
        return;
    }
  }
};

}  // namespace

void OpenApp() {
  Window::Current();
  Input::Current();
  WindowInput::Current();
  Input::Current().SampleAfterOthers();
  OfRun<WindowWatch>();
  SystemAlertView::Install();
}

void RunUntilQuit() {
  using Clock = std::chrono::steady_clock;
  auto last = Clock::now();
  while (!Device::Current().hasQuit && !ProcessCalls::IsAskedToEnd()) {
    if (ProcessCalls::TakeCallToFront()) Window::Current().BringToFront();
    const auto frameLength = std::chrono::duration<double>(1.0 / Time::Current().targetFrameRate);
    const auto now = Clock::now();
    FrameLoop::Current().Step(std::chrono::duration<double>(now - last).count());
    last = now;
    std::this_thread::sleep_until(now + std::chrono::duration_cast<Clock::duration>(frameLength));
  }
}

namespace {

// Work of the background brings new work: what was read is encoded, then saved.
void FinishWork() {
  constexpr int mostRounds = 10;
  Background& background = Background::Current();
  for (int i = 0; i < mostRounds && !background.IsIdle(); ++i) {
    background.Finish();
    background.DeliverResults();
  }
}

// What a server has taken without our knowing is sent twice.
void AwaitReceipts() {
  using namespace std::chrono;
  constexpr milliseconds patience = 3s, pause = 10ms;
  for (const auto end = steady_clock::now() + patience;
       WebClient::Current().AwaitsReceipt() && steady_clock::now() < end;) {
    std::this_thread::sleep_for(pause);
    FinishWork();
  }
}

}  // namespace

// The app may be ended right after: what is being saved has to be on the disk before.
void PauseApp() {
  AppEvents& app = AppEvents::Current();
  app.isGoingToPause = true;
  const Finally done([&app] { app.isGoingToPause = false; });
  app.paused();
  Preferences::Current().Save();
  FinishWork();
  AwaitReceipts();
}

// Saving takes frames: flows wait, encode in the background and go on. A second without any work means done.
void LeaveApp() {
  constexpr double frame = 1.0 / 60;
  constexpr int quietFrames = 60, mostFrames = 1200;
  PauseApp();
  AppEvents::Current().quitting();
  for (int i = 0, quiet = 0; i < mostFrames && quiet < quietFrames; ++i) {
    quiet = Background::Current().IsIdle() ? quiet + 1 : 0;
    Background::Current().Finish();
    FrameLoop::Current().Step(frame);
  }
  AwaitReceipts();
  Preferences::Current().Save();
  Scenes::Current().Close();
  Background::Current().Finish();
}

}  // namespace Engine
