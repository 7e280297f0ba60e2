#pragma once

namespace App::Scratch {

// The scene "ScratchMenu".
void DefineScratchMenu();

}  // namespace App::Scratch
