#pragma once
#include "App/Modes/DotToDot/Game/Picture/DotToDotPicture.h"

namespace App::DotToDot {

// The open picture, for the services of its game. There is none until it has been loaded.
struct DotToDotPictureHolder {
  Ref<DotToDotPicture> picture;
};

}  // namespace App::DotToDot
