#pragma once

#include <nlohmann/json.hpp>
#include <vector>

#include "Picture.h"

// White where the pixels are, see-through elsewhere.
Picture Covering(const std::vector<int>& pixels, int width, int height);

// Writes <folder>/<name>.png without the empty space around it. Returns its name, and where its middle lies
// as seen from the whole picture's middle, y up: {"name", "x", "y"}.
nlohmann::ordered_json WriteLayer(const Picture& whole, const std::string& name,
                                  const std::filesystem::path& folder);
