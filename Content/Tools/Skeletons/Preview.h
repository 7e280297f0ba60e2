#pragma once

#include <map>
#include <nlohmann/json_fwd.hpp>
#include <string>

#include "Picture.h"

using RegionPictures = std::map<std::string, Picture>;

// The regions of a packed skeleton's atlas, by name.
RegionPictures ReadRegions(const std::string& base);

// One moment of an animation, on paper.
Picture Frame(const nlohmann::ordered_json& skeleton, const RegionPictures& regions,
              const std::string& animation, double time, double scale);

// The whole animation from left to right, eight frames in a row.
Picture Strip(const nlohmann::ordered_json& skeleton, const RegionPictures& regions,
              const std::string& animation, int frames, double scale);
