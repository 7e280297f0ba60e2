#include "App/ForParents/Content/DownloadsContent.h"

#include <algorithm>

namespace App::ForParents {

void DownloadsContent::SetPageContent(std::string heading, std::string paragraph,
                                      std::vector<DownloadsIcon> icons) {
  Heading = std::move(heading);
  Paragraph = std::move(paragraph);
  DownloadsIcons = std::move(icons);
  OnUpdate();
}

void DownloadsContent::RemoveItem(const std::string& key) {
  const auto found = std::ranges::find(DownloadsIcons, key, &DownloadsIcon::Key);
  if (found == DownloadsIcons.end()) return;
  DownloadsIcons.erase(found);
  OnDelete(key);
}

}  // namespace App::ForParents
