#pragma once
#include "Core/Tracked.h"

namespace App::Characters {

// Counts the cards that are being downloaded. A picture opens by itself when it has come, unless others are
// still on their way.
class IAutoLoadService : public Engine::Tracked {
 public:
  virtual bool AutoLoadDrawingSceneAllowed() const { return CurrentDownloadsCount() == 0; }
  int CurrentDownloadsCount() const { return _downloads; }
  void IncrementCurrentDownloadsCount() { ++_downloads; }
  void DecrementCurrentDownloadsCount() { --_downloads; }

 private:
  int _downloads = 0;
};

struct RecommendationAutoLoadService : IAutoLoadService {};

}  // namespace App::Characters
