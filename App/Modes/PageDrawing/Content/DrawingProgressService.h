#pragma once
#include "Core/Tracked.h"
#include "Storage/Folders.h"
#include "Storage/JsonRecord.h"
#include "Storage/Preferences.h"

namespace App::PageDrawing {

// How many steps of a character are traced. -1: nothing to go on with, it was never opened or is finished.
// It is saved together with the drawing, and in the preferences, where older versions had it alone.
class DrawingProgressService : public Engine::Tracked {
 public:
  bool HasData(const std::string& worldName, const std::string& levelName) const {
    return Engine::Preferences::Current().Has(KeyOf(worldName, levelName)) ||
           RecordOf(worldName, levelName).Exists();
  }
  int LoadDrawingProgressStep(const std::string& worldName, const std::string& levelName) const {
    const int step = LoadRecord(worldName, levelName).step;
    if (step != TracedSteps().step) return step;
    return Engine::Preferences::Current().GetInt(KeyOf(worldName, levelName), -1);
  }
  void SaveDrawingProgressStep(const std::string& worldName, const std::string& levelName, int step) {
    Engine::Preferences::Current().SetInt(KeyOf(worldName, levelName), step);
    Engine::Preferences::Current().Save();
  }
  static std::string RecordName(const std::string& levelName) { return "atlas/" + levelName + ".json"; }
  // To the files of the world's folder that are saved with it.
  void AddStepTo(Engine::FileSet& files, const std::string& worldName, const std::string& levelName,
                 int step) const {
    RecordOf(worldName, levelName).AddTo(files, {step});
  }

 private:
  struct TracedSteps {
    int step = -2;  // not known
    void Describe(auto& member) { member("Step", step); }
  };

  static std::string KeyOf(const std::string& worldName, const std::string& levelName) {
    return "key_drawing_progress_" + worldName + levelName;
  }
  static Engine::JsonRecord<TracedSteps> RecordOf(const std::string& worldName,
                                                  const std::string& levelName) {
    return {Engine::Folders::Current().Saves(worldName, levelName).parent_path(), RecordName(levelName)};
  }
  static TracedSteps LoadRecord(const std::string& worldName, const std::string& levelName) {
    try {
      return RecordOf(worldName, levelName).Load();
    } catch (const Engine::Failure& failure) {
      Engine::Log::Warning(failure.what());
    }
    return {};
  }
};

}  // namespace App::PageDrawing
