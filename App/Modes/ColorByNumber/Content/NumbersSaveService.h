#pragma once
#include "App/Modes/ColorByNumber/Content/SavedNumbersPicture.h"
#include "Async/Task.h"
#include "Storage/FileSet.h"
#include "Storage/Image.h"

namespace App::ColorByNumber {

using namespace Engine;

// The pictures' records and, beside them, snapshots of the child's colours.
class NumbersSaveService : public Tracked {
 public:
  static Path SnapshotPath(const std::string& imageId);

  // A fresh one when there is none that can be read.
  SavedNumbersPicture LoadImage(const std::string& imageId) const;
  Task<> SaveImage(const SavedNumbersPicture& record) const;
  // Both or none. Without a picture the old snapshot goes: nothing is coloured any more.
  Task<> SaveImage(SavedNumbersPicture record, Image snapshot) const;
  // Every picture has a record from the first look at the gallery on.
  void SaveMissing(const std::vector<std::string>& imageIds) const;
};

}  // namespace App::ColorByNumber
