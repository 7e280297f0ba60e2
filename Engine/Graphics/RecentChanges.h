#pragma once
#include <vector>

#include "Graphics/Change.h"
#include "Graphics/PixelArea.h"

namespace Engine {

// Where a texture changed lately.
class RecentChanges {
 public:
  void Add(const PixelArea& area) {
    if (entries_.size() == Most) {
      forgotten_ = entries_.front().change;
      entries_.erase(entries_.begin());
    }
    entries_.push_back({NextChange(), area});
  }
  Change Last() const { return entries_.empty() ? forgotten_ : entries_.back().change; }

  // All of it when that is too long ago.
  PixelArea Since(Change change, const PixelArea& whole) const {
    if (change < forgotten_) return whole;
    PixelArea area;
    for (const Entry& entry : entries_)
      if (entry.change > change) area = area.IsEmpty() ? entry.area : area.Including(entry.area);
    return area;
  }

 private:
  static constexpr std::size_t Most = 16;
  struct Entry {
    Change change = 0;
    PixelArea area;
  };
  std::vector<Entry> entries_;
  Change forgotten_ = NextChange();
};

}  // namespace Engine
