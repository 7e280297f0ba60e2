#include "App/ForParents/Content/DownloadsContent.h"

#include <algorithm>

namespace App::ForParents {

void DownloadsContent::SetPageContent(std::string heading, std::string paragraph,
                                      std::vector<DownloadsIcon> icons) {
  this->heading = std::move(heading);
  this->paragraph = std::move(paragraph);
  downloadsIcons = std::move(icons);
  onUpdate();
}

void DownloadsContent::RemoveItem(const std::string& key) {
  const auto found = std::ranges::find(downloadsIcons, key, &DownloadsIcon::key);
  if (found == downloadsIcons.end()) return;
  downloadsIcons.erase(found);
  onDelete(key);
}

}  // namespace App::ForParents
