#pragma once

namespace App::Startup {

// The app speaks as its device does; a language that it doesn't know changes nothing.
void UseDeviceLanguage();

}  // namespace App::Startup
