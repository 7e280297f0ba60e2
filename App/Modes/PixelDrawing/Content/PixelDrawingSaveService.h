#pragma once
#include <string>
#include <vector>

#include "Storage/Folders.h"
#include "Storage/JsonRecord.h"

namespace App::PixelDrawing {

using namespace Engine;

struct PixelData {
  int Index = 0;            // of the tile
  bool IsPainting = false;  // the child has painted it
  void Describe(auto& member) { member("Index", Index), member("IsPainting", IsPainting); }
};

// What is kept of a picture.
struct PixelImageSaveData {
  std::string ImageId;
  bool IsFullyPainted = false;
  bool IsRecentlyPainted = false;  // the gallery hasn't shown yet that it is finished
  std::vector<PixelData> Pixels;   // one a tile, in the order of their indices; none before the first visit
  void Describe(auto& member) {
    member("ImageId", ImageId), member("IsFullyPainted", IsFullyPainted);
    member("IsRecentlyPainted", IsRecentlyPainted), member("Pixels", Pixels);
  }
};

// Keeps the pictures in "PixelSaves", a file each.
class PixelDrawingSaveService {
 public:
  bool IsExitedGameplay = false;  // the child comes back from a picture

  Task<> SaveImage(const PixelImageSaveData& imageData) {
    return RecordOf(imageData.ImageId).Save(imageData);
  }
  PixelImageSaveData LoadImage(const std::string& imageId) const {
    PixelImageSaveData imageData = RecordOf(imageId).Load();
    imageData.ImageId = imageId;
    return imageData;
  }

 private:
  static JsonRecord<PixelImageSaveData> RecordOf(const std::string& imageId) {
    return {Folders::Current().Persistent() / "PixelSaves", imageId + ".json"};
  }
};

}  // namespace App::PixelDrawing
