#pragma once

namespace App::Startup {

void SetFPS(int fps);
void EnableMultiTouches(bool state);

}  // namespace App::Startup
