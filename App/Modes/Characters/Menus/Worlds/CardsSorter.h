#pragma once
#include "App/ContentDelivery/WorldsData.h"

namespace App::Characters {

// Letters come first and numbers third, wherever the catalogue has them. The others stay as the server last
// had them, also while it can't be reached.
class CardsSorter {
 public:
  using Worlds = std::vector<ContentDelivery::World>;

  void SortCardsData(Worlds& worlds, bool isOnline) const;

 private:
  static void CacheWorlds(const Worlds& worlds);
  static void TryToRestoreWorldsOrder(Worlds& worlds);
  static void SortNumbersAndLetters(Worlds& worlds);
};

// Moves the worlds that were chosen at the app's first start to the front, even before letters.
void SortWorldsByChosenOrder(CardsSorter::Worlds& worlds, const std::vector<std::string>& chosen);

}  // namespace App::Characters
