#pragma once

#include <nlohmann/json_fwd.hpp>

#include "Skeletons/Atlas.h"
#include "Skeletons/Rig.h"

// The skeleton as the engine reads it: bones, slots, a default skin, animations.
nlohmann::ordered_json SkeletonJson(const Rig& rig, const Regions& regions);
