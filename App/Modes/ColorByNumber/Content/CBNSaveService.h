#pragma once
#include "App/Modes/ColorByNumber/Content/CBNCardSaveData.h"
#include "Async/Task.h"
#include "Storage/FileSet.h"
#include "Storage/Image.h"

namespace App::ColorByNumber {

using namespace Engine;

// The pictures' records and, beside them, snapshots of the child's colours.
class CBNSaveService : public Tracked {
 public:
  static Path SnapshotPath(const std::string& imageId);

  // A fresh one when there is none that can be read.
  CBNCardSaveData LoadImage(const std::string& imageId) const;
  Task<> SaveImage(const CBNCardSaveData& record) const;
  // Both or none. Without a picture the old snapshot goes: nothing is coloured any more.
  Task<> SaveImage(CBNCardSaveData record, Image snapshot) const;
  // Every picture has a record from the first look at the gallery on.
  void SaveMissing(const std::vector<std::string>& imageIds) const;
};

}  // namespace App::ColorByNumber
