#pragma once
#include "App/ContentDelivery/BundlePaths.h"

namespace App::Characters {

// A card with a character: in its world's gallery and among the recommendations.
struct CharacterCardData {
  ContentDelivery::DownloadableData downloadableCharacterData, downloadableWorldData;
  ContentDelivery::World world;
  ContentDelivery::Character character;
  bool isCached = false;  // it can be opened without the network
  bool hasNewContent = false;
  bool hasPaintingProgress = false;
};

}  // namespace App::Characters
