#pragma once
#include "App/ContentDelivery/WorldsData.h"

namespace App::Characters {

struct ShownRecommendationSaveData {
  std::vector<ContentDelivery::Character> shownCharacters;
  void Describe(auto& member) { member("ShowedLevels", shownCharacters); }
};

// The characters that the child has played, so that they needn't be offered. A new storage reads what was
// saved.
class ShownRecommendationsStorage {
 public:
  ShownRecommendationsStorage();

  bool IsShown(const ContentDelivery::Character& character) const;
  void Add(const ContentDelivery::Character& character);
  void Clear() { _showed.shownCharacters.clear(); }  // what is saved stays
  void Save() const;

 private:
  ShownRecommendationSaveData _showed;
};

}  // namespace App::Characters
