#include "App/Modes/ColorByNumber/Content/NumbersSaveService.h"

#include "App/Painting/Progress/EncodeOverFrames.h"
#include "Storage/Folders.h"
#include "Storage/JsonRecord.h"

namespace App::ColorByNumber {
namespace {

Path Folder() { return Folders::Current().Persistent() / "CBNSaves"; }
std::string SnapshotName(const std::string& imageId) { return imageId + "_snapshot.png"; }

JsonRecord<SavedNumbersPicture> RecordOf(const std::string& imageId) { return {Folder(), imageId + ".json"}; }

bool IsSurelyMissing(const std::string& imageId) try {
  return !RecordOf(imageId).Exists();
} catch (const Failure& failure) {
  Log::Warning(failure.what());
  return false;
}

}  // namespace

Path NumbersSaveService::SnapshotPath(const std::string& imageId) { return Folder() / SnapshotName(imageId); }

SavedNumbersPicture NumbersSaveService::LoadImage(const std::string& imageId) const {
  SavedNumbersPicture record = RecordOf(imageId).Load();
  record.imageId = imageId;
  return record;
}

Task<> NumbersSaveService::SaveImage(const SavedNumbersPicture& record) const {
  return RecordOf(record.imageId).Save(record);
}

Task<> NumbersSaveService::SaveImage(SavedNumbersPicture record, Image snapshot) const {
  FileSet files(Folder());
  RecordOf(record.imageId).AddTo(files, record);
  const std::string name = SnapshotName(record.imageId);
  if (snapshot.bytes.empty())
    files.Remove(name);
  else
    files.Add(name, co_await Painting::Encode(std::make_shared<Image>(std::move(snapshot))));
  co_await Saves::Current().Save(std::move(files));
}

void NumbersSaveService::SaveMissing(const std::vector<std::string>& imageIds) const {
  FileSet files(Folder());
  bool isAnyMissing = false;
  for (const std::string& id : imageIds) {
    if (!IsSurelyMissing(id)) continue;
    RecordOf(id).AddTo(files, {.imageId = id});
    isAnyMissing = true;
  }
  if (isAnyMissing) Saves::Current().Save(std::move(files)).Forget();
}

}  // namespace App::ColorByNumber
