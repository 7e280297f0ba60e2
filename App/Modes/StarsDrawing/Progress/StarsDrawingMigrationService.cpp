#include "App/Modes/StarsDrawing/Progress/StarsDrawingMigrationService.h"

#include "App/Modes/StarsDrawing/Content/CharacterBundles.h"
#include "App/Modes/StarsDrawing/Progress/StarsDrawingProgressService.h"
#include "Assets/BundleCache.h"
#include "Assets/Resources.h"
#include "Core/Log.h"
#include "Storage/Files.h"
#include "Storage/Json.h"
#include "Storage/Preferences.h"

namespace App::StarsDrawing {
namespace {

using namespace Engine;

constexpr const char* DoneKey = "stars_migration_complete";
constexpr const char* MappingFile = "Settings/stars_migration_mapping";
constexpr const char* OldKeys = "starsDrawing_";

// Looks in all categories, as these may have had other names, too.
void DropBundles(const std::string& oldName) {
  BundleCache& cache = BundleCache::Current();
  for (const std::string& category : cache.NamesBelow(FolderOfBundles)) {
    cache.Remove(StarsPathProvider(category, oldName).Path());
    cache.Remove(StarsIconPathProvider(category, {oldName}).Path());
  }
}

void MoveColors(const std::string& oldName, const std::string& newName) {
  Preferences& saved = Preferences::Current();
  const std::string oldKey = OldKeys + oldName;
  if (!saved.Has(oldKey) || saved.Has(newName)) return;
  saved.SetString(newName, saved.GetString(oldKey));
  saved.Delete(oldKey);
}

void MoveIcon(const std::string& oldName, const std::string& newName) {
  const Path from = Folders::Current().SavesFolder(GameKey, oldName),
             to = Folders::Current().SavesFolder(GameKey, newName);
  if (Files::Exists(from) && !Files::Exists(to)) Files::Move(from, to);
}

}  // namespace

void StarsDrawingMigrationService::Start() {
  Preferences& saved = Preferences::Current();
  if (!saved.IsRead() || saved.GetInt(DoneKey) == 1) return;
  if (MigrateProgress()) saved.SetInt(DoneKey, 1);
  saved.Save();
}

std::vector<StarsDrawingMigrationService::StarsMigrationMap>
StarsDrawingMigrationService::LoadMigrationMapping() {
  const auto text = Resources::Load<std::string>(MappingFile);
  if (!text) throw Failure("Failed to load stars_migration_mapping.json from Resources.");
  return FromJson<std::vector<StarsMigrationMap>>(*text);
}

bool StarsDrawingMigrationService::MigrateProgress() {
  try {
    bool isAllMoved = true;
    for (const StarsMigrationMap& names : LoadMigrationMapping()) isAllMoved &= TryToMove(names);
    return isAllMoved;
  } catch (const Failure& failure) {
    return Log::Error(failure.what()), false;
  }
}

bool StarsDrawingMigrationService::TryToMove(const StarsMigrationMap& names) {
  try {
    DropBundles(names.oldName);
    MoveColors(names.oldName, names.newName);
    MoveIcon(names.oldName, names.newName);
    return true;
  } catch (const std::exception& error) {
    Log::Warning("The picture of " + names.oldName + " has yet to move: " + error.what());
    return false;
  }
}

}  // namespace App::StarsDrawing
