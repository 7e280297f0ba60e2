#pragma once

#include "Skeletons/Atlas.h"
#include "Skeletons/Rig.h"

// Where a line runs below shapes that are there when it is traced, its guide ends: that is shown above all
// else. The line itself goes on, because parts move. What is drawn later may cover whole lines, and uncover
// them again.
void HideCoveredGuides(const std::vector<RigSlot>& slots, Regions& regions);
