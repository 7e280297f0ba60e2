#include "App/Startup/ProcessSettings.h"

#include "Core/Time.h"
#include "Input/Input.h"

namespace App::Startup {

void SetFPS(int fps) { Engine::Time::Current().targetFrameRate = fps; }
void EnableMultiTouches(bool state) { Engine::Input::Current().SetMultiTouch(state); }

}  // namespace App::Startup
