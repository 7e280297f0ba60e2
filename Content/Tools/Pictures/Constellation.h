#pragma once

#include "Picture.h"
#include "Pictures/PictureSource.h"

// A character as it sleeps in the night sky, dim and with stars along its outline: a square picture.
Picture DrawConstellation(const PictureSource& figure);
