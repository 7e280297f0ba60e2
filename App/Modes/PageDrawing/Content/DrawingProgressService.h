#pragma once
#include "Core/Tracked.h"
#include "Storage/Preferences.h"

namespace App::PageDrawing {

// How many steps of a character are traced. -1: nothing to go on with, it was never opened or is finished.
class DrawingProgressService : public Engine::Tracked {
 public:
  bool HasData(const std::string& worldName, const std::string& levelName) const {
    return Engine::Preferences::Current().Has(KeyOf(worldName, levelName));
  }
  int LoadDrawingProgressStep(const std::string& worldName, const std::string& levelName) const {
    return Engine::Preferences::Current().GetInt(KeyOf(worldName, levelName), -1);
  }
  void SaveDrawingProgressStep(const std::string& worldName, const std::string& levelName, int step) {
    Engine::Preferences::Current().SetInt(KeyOf(worldName, levelName), step);
    Engine::Preferences::Current().Save();
  }

 private:
  static std::string KeyOf(const std::string& worldName, const std::string& levelName) {
    return "key_drawing_progress_" + worldName + levelName;
  }
};

}  // namespace App::PageDrawing
