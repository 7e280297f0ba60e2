#pragma once

#include <nlohmann/json_fwd.hpp>

#include "Skeletons/Rig.h"

// Adds follow-through: ears, tails and scarves swing after what they hang on, like weights on springs. It is
// reckoned for each animation and written as ordinary rotation keys. An animation named "idle..." starts as
// it ends; any other one comes to rest at its end.
void AddTrailing(nlohmann::ordered_json& skeleton, const Rig& rig);
