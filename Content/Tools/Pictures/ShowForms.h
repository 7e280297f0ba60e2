#pragma once

#include "Picture.h"
#include "Pictures/PictureSource.h"

// What else a picture is used for, side by side at a third of its size: colour by number, dot to dot, stars.
// Nothing when it is used for none of them.
Picture ShowOtherForms(const PictureSource& picture, const std::filesystem::path& scratch);
