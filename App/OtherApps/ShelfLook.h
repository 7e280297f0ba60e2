#pragma once
#include "App/OtherApps/ShelfList.h"

namespace App::OtherApps {

// Hidden until they have an app to show.
AShelfItem& AddShelfItem(UI::Grid& list);
AShelfItem& AddShelfBanner(UI::Parent page);
// All that the list on that screen needs.
void AddShelfPage(UI::Canvas& screen, ShelfList& list);

}  // namespace App::OtherApps
