#pragma once
#include "App/ContentDelivery/WorldsData.h"

namespace App::PageDrawing {

struct ShownRecommendationSaveData {
  std::vector<ContentDelivery::Level> ShowedLevels;
  void Describe(auto& member) { member("ShowedLevels", ShowedLevels); }
};

// The characters that needn't be offered again, as they were saved when it is made.
class ShownRecommendationsStorage {
 public:
  ShownRecommendationsStorage();

  bool IsLevelShowed(const ContentDelivery::Level& level) const;
  void RegistryShowedLevel(const ContentDelivery::Level& level);
  void ResetShowedLevels() { _showed.ShowedLevels.clear(); }  // what is saved stays
  void SaveShowedLevels() const;

 private:
  ShownRecommendationSaveData _showed;
};

}  // namespace App::PageDrawing
