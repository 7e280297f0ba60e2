#include "App/Modes/StarsDrawing/Progress/StarsDrawingProgressService.h"

#include "App/Menus/CardsGallery/CardProgressUpdatedStateChecker.h"
#include "Async/Background.h"
#include "Core/Log.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Storage/Png.h"
#include "Storage/Preferences.h"
#include "Storage/Saves.h"

namespace App::StarsDrawing {
namespace {

constexpr const char* IconFile = "icon.png";

FileSet FilesOf(const std::string& name) { return FileSet(Folders::Current().Saves(GameKey, name)); }

Task<> SaveIcon(FileSet files, Image icon) {
  files.Add(IconFile, co_await RunInBackground([icon = std::move(icon)] { return EncodePng(icon); }));
  co_await Saves::Current().Save(std::move(files));
}

}  // namespace

std::optional<CardSaveData> StarsDrawingProgressService::LoadProgress() const {
  const std::string name = _contentService.FileName();
  if (!Preferences::Current().Has(name)) return std::nullopt;
  try {
    return FromJson<CardSaveData>(Preferences::Current().GetString(name));
  } catch (const Failure& failure) {
    Log::Warning("The stars of " + name + " can't be read: " + failure.what());
    return std::nullopt;
  }
}

void StarsDrawingProgressService::SaveProgress(SceneObject& character) {
  const std::string name = _contentService.FileName();
  Preferences::Current().SetString(name, ToJson(PrepareSaveData()));
  Preferences::Current().Save();
  Menus::CardProgressUpdatedStateChecker(GameKey).SetProgressUpdated(name);
  SaveIcon(FilesOf(name), _snapshotService.GetSnapshot(name, character)).Forget();
}

void StarsDrawingProgressService::SaveMissingIcon(SceneObject& character) {
  const std::string name = _contentService.FileName();
  if (Files::Exists(Folders::Current().Saves(GameKey, name) / IconFile)) return;
  SaveIcon(FilesOf(name), _snapshotService.GetSnapshot(name, character)).Forget();
}

CardSaveData StarsDrawingProgressService::PrepareSaveData() const {
  CardSaveData data;
  const auto steps = _stars.ColorsOfSteps();
  for (std::size_t step = 0; step < steps.size(); ++step)
    for (std::size_t star = 0; star < steps[step].size(); ++star)
      data.BoneKeyToColor[CardSaveData::KeyOf(step, star)] = steps[step][star];
  return data;
}

void StarsDrawingProgressService::ClearProgress() {
  const std::string name = _contentService.FileName();
  FileSet files = FilesOf(name);
  files.Remove(IconFile);
  Saves::Current().Save(std::move(files)).Forget();
  Preferences::Current().Delete(name);
}

}  // namespace App::StarsDrawing
