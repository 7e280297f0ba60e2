#pragma once
#include "App/OtherApps/ShelfItemView.h"

namespace App::OtherApps {

// Hidden until they have an app to show.
AShelfItem& AddShelfItem(UI::Grid& list);
AShelfItem& AddShelfBanner(UI::Parent page);

}  // namespace App::OtherApps
