#pragma once

#include <nlohmann/json_fwd.hpp>
#include <string>

#include "Skeletons/Preview.h"

// Where a moving character covers its own eyes or mouth, as a sentence that says how to mend it; empty if
// nowhere.
std::string HidesFace(const nlohmann::ordered_json& skeleton, const RegionPictures& regions,
                      const std::string& animation);
