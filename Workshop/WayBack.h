#pragma once
#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

// To the start screen, named "Back".
void AddBackButton(UI::Canvas& canvas);

// From now on the back key leads to the start screen wherever nothing else hears it, and so does a small
// button above every scene that has none of the kind above, the app's own too.
void AddWayBack();
void HideWayBack(bool isHidden);  // for photographs

}  // namespace Workshop
