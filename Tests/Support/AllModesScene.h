#pragma once

namespace Play {

// The scene "AllModes" opens the mode menu with all nine cards; modes without a menu get an empty one.
void DefineAllModes();

}  // namespace Play
