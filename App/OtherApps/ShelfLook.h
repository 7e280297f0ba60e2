#pragma once
#include "App/OtherApps/ShelfList.h"

namespace App::OtherApps {

// Hidden until they have an app to show.
ShelfItemView& AddShelfItem(UI::Grid& list);
ShelfItemView& AddShelfBanner(UI::Parent page);
// Adds all that the list on that screen needs.
void AddShelfPage(UI::Canvas& screen, ShelfList& list);

}  // namespace App::OtherApps
