#pragma once

#include <nlohmann/json_fwd.hpp>

#include "Picture.h"
#include "Pictures/PictureSource.h"

// How a picture to colour by number looks in its menu, at a third of its size: bare lines and numbers.
// `packed` is what picture.json says.
Picture DrawNumberedCard(const PictureSource& picture, const nlohmann::ordered_json& packed);
