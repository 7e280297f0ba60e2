#pragma once
#include "App/ContentDelivery/BundlePaths.h"

namespace App::PageDrawing {

// A card with a character: in its world's gallery and among the recommendations.
struct CharacterCardData {
  ContentDelivery::DownloadableData DownloadableLevelData, DownloadableWorldData;
  ContentDelivery::World World;
  ContentDelivery::Level Level;
  bool IsCached = false;  // it can be opened without the network
  bool HasNewContent = false;
  bool HasPaintingProgress = false;
};

}  // namespace App::PageDrawing
