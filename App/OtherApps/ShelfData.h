#pragma once
#include "Scene/Component.h"

namespace App::OtherApps {

// What the shelf of the maker's other apps shows. Lives on "[Shelf Data Controller]" for the whole run.
class ShelfData : public Engine::Component {};

}  // namespace App::OtherApps
