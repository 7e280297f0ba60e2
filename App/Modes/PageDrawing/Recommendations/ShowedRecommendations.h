#pragma once
#include "App/ContentDelivery/WorldsData.h"

namespace App::PageDrawing {

struct ShowedRecommendationSaveData {
  std::vector<ContentDelivery::Level> ShowedLevels;
  void Describe(auto& member) { member("ShowedLevels", ShowedLevels); }
};

// The characters that needn't be offered again, as they were saved when it is made.
class ShowedRecommendationsStorage {
 public:
  ShowedRecommendationsStorage();

  bool IsLevelShowed(const ContentDelivery::Level& level) const;
  void RegistryShowedLevel(const ContentDelivery::Level& level);
  void ResetShowedLevels() { _showed.ShowedLevels.clear(); }  // what is saved stays
  void SaveShowedLevels() const;

 private:
  ShowedRecommendationSaveData _showed;
};

}  // namespace App::PageDrawing
