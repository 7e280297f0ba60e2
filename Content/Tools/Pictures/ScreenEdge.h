#pragma once

#include <nlohmann/json_fwd.hpp>
#include <string>

#include "Skeletons/Preview.h"

// What of a moving character would be cut off on a tablet, as a sentence that says how to mend it; empty if
// nothing.
std::string LeavesScreen(const nlohmann::ordered_json& skeleton, const RegionPictures& regions,
                         const std::string& animation);
