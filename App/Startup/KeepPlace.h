#pragma once

namespace App::Startup {

// So that the next start leads back to it: to the open picture, or to the menu of a mode.
void KeepPlace();

}  // namespace App::Startup
