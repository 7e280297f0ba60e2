#pragma once
#include <vector>

#include "Graphics/PixelArea.h"

namespace Engine {

// A few rectangles that hold everything that was added.
class ChangedAreas {
 public:
  explicit ChangedAreas(const PixelArea& whole) : whole_(whole) {}

  void Add(PixelArea area);
  void AddWhole() { areas_.assign(1, whole_); }
  bool IsWhole() const { return areas_.size() == 1 && areas_[0] == whole_; }
  const std::vector<PixelArea>& Areas() const { return areas_; }
  float Share() const;  // of the whole

 private:
  static constexpr std::size_t Most = 8;
  PixelArea whole_;
  std::vector<PixelArea> areas_;
};

inline float ChangedAreas::Share() const {
  int pixels = 0;
  for (const PixelArea& area : areas_) pixels += area.Size();
  return float(pixels) / float(whole_.Size());
}

}  // namespace Engine
