#pragma once
#include <string>
#include <vector>

#include "Storage/Folders.h"
#include "Storage/JsonRecord.h"

namespace App::PixelDrawing {

using namespace Engine;

struct PixelData {
  int index = 0;            // of the tile
  bool isPainting = false;  // the child has painted it
  void Describe(auto& member) { member("Index", index), member("IsPainting", isPainting); }
};

// What is kept of a picture.
struct PixelImageSaveData {
  std::string imageId;
  bool isFullyPainted = false;
  bool isRecentlyPainted = false;  // the gallery hasn't shown yet that it is finished
  std::vector<PixelData> pixels;   // one a tile, in the order of their indices; none before the first save
  void Describe(auto& member) {
    member("ImageId", imageId), member("IsFullyPainted", isFullyPainted);
    member("IsRecentlyPainted", isRecentlyPainted), member("Pixels", pixels);
  }
};

// Keeps the pictures in "PixelSaves", a file each.
class PixelDrawingSaveService {
 public:
  bool isExitedGameplay = false;  // the child comes back from a picture

  Task<> SaveImage(const PixelImageSaveData& imageData) {
    return RecordOf(imageData.imageId).Save(imageData);
  }
  PixelImageSaveData LoadImage(const std::string& imageId) const {
    PixelImageSaveData imageData = RecordOf(imageId).Load();
    imageData.imageId = imageId;
    return imageData;
  }

 private:
  static JsonRecord<PixelImageSaveData> RecordOf(const std::string& imageId) {
    return {Folders::Current().Persistent() / "PixelSaves", imageId + ".json"};
  }
};

}  // namespace App::PixelDrawing
