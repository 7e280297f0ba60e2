#pragma once
#include "Core/Tracked.h"
#include "Storage/Folders.h"
#include "Storage/JsonRecord.h"
#include "Storage/Preferences.h"

namespace App::Characters {

// How many steps of a character are traced. -1: nothing to go on with, it was never opened or is finished.
// It is saved together with the drawing, and in the preferences, where older versions had it alone.
class TracingProgress : public Engine::Tracked {
 public:
  // For the game. Fails when the record can't be read just now: the preferences may hold an older step.
  int LoadStepToGoOn(const std::string& worldName, const std::string& characterName) const {
    const int step = RecordOf(worldName, characterName).Load().step;
    return step != TracedSteps().step ? step : StepInPreferences(worldName, characterName);
  }
  // Whether the saved work fits this version of the drawing. Work of an unknown version may fit: its atlas
  // tells.
  bool IsOfDrawing(std::int32_t drawing, const std::string& worldName,
                   const std::string& characterName) const {
    const std::int32_t saved = RecordOf(worldName, characterName).Load().drawing;
    return saved == 0 || saved == drawing;
  }
  bool KnowsDrawing(const std::string& worldName, const std::string& characterName) const {
    return RecordOf(worldName, characterName).Load().drawing != 0;
  }
  // HasData and LoadStep are for cards and recommendations. They never fail.
  bool HasData(const std::string& worldName, const std::string& characterName) const {
    return Engine::Preferences::Current().Has(KeyOf(worldName, characterName)) ||
           RecordOf(worldName, characterName).IsKnownToExist();
  }
  int LoadStep(const std::string& worldName, const std::string& characterName) const try {
    return LoadStepToGoOn(worldName, characterName);
  } catch (const Engine::Failure& failure) {
    Engine::Log::Warning(failure.what());
    return StepInPreferences(worldName, characterName);
  }
  void SaveStep(const std::string& worldName, const std::string& characterName, int step) {
    Engine::Preferences::Current().SetAtOnce(KeyOf(worldName, characterName), step);
  }
  static std::string RecordName(const std::string& characterName) {
    return "atlas/" + characterName + ".json";
  }
  // Adds the step to files of the world's folder, to be saved together with them.
  void AddStepTo(Engine::FileSet& files, const std::string& worldName, const std::string& characterName,
                 int step, std::int32_t drawing) const {
    RecordOf(worldName, characterName).AddTo(files, {step, drawing});
  }

 private:
  struct TracedSteps {
    int step = -2;  // not known
    std::int32_t drawing = 0;
    void Describe(auto& member) { member("Step", step), member("Drawing", drawing); }
  };

  static std::string KeyOf(const std::string& worldName, const std::string& characterName) {
    return "key_drawing_progress_" + worldName + characterName;
  }
  static Engine::JsonRecord<TracedSteps> RecordOf(const std::string& worldName,
                                                  const std::string& characterName) {
    return {Engine::Folders::Current().SavesFolder(worldName, characterName).parent_path(),
            RecordName(characterName)};
  }
  static int StepInPreferences(const std::string& worldName, const std::string& characterName) {
    return Engine::Preferences::Current().GetInt(KeyOf(worldName, characterName), -1);
  }
};

}  // namespace App::Characters
