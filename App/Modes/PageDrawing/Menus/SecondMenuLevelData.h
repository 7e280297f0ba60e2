#pragma once
#include "App/ContentDelivery/BundlePaths.h"

namespace App::PageDrawing {

// A picture as a card offers it.
struct SecondMenuLevelData {
  ContentDelivery::World World;
  ContentDelivery::Level Level;
  bool IsCached = false;  // can be opened without the network
  bool HasNewContent = false;
  bool HasPaintingProgress = false;  // begun, not finished

  ContentDelivery::DownloadableData DownloadableLevelData{ContentDelivery::LevelPathProvider(World, Level),
                                                          Level.version};
  ContentDelivery::DownloadableData DownloadableWorldData{ContentDelivery::WorldPathProvider(World),
                                                          World.version};
};

}  // namespace App::PageDrawing
