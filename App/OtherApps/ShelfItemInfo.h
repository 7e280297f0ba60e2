#pragma once
#include <memory>
#include <string>
#include <vector>

namespace App::OtherApps {

// One of the maker's other apps, as the shelf service tells it.
struct ShelfItemInfo {
  std::string bundleId, title, description, featuredTitle, featuredDescription;
  std::string icon, banner;  // files in the shelf's folder
  std::string url;           // its page in the store
  int score = -1;
  std::vector<std::string> countries;  // none: everywhere
  int serverDefinedScore = 0;          // the score as received

  void Describe(auto& member) {
    member("bundleId", bundleId), member("title", title), member("description", description);
    member("featured_title", featuredTitle), member("featured_description", featuredDescription);
    member("icon", icon), member("banner", banner), member("url", url);
    member("score", score), member("countries", countries);
  }
};

using ShelfItem = std::shared_ptr<ShelfItemInfo>;  // its score is the same in all lists
using ShelfItems = std::vector<ShelfItem>;

}  // namespace App::OtherApps
