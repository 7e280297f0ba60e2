#pragma once
#include "App/ContentDelivery/WorldsData.h"
#include "Core/Tracked.h"

namespace App::ContentDelivery {

// Knows the catalogue as it was last fetched.
class WorldDataService : public Engine::Tracked {
 public:
  Data LastCachedWorldData;
};

}  // namespace App::ContentDelivery
