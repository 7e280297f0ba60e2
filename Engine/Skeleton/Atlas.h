#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "Core/Maths.h"
#include "Skeleton/NamedList.h"

namespace Engine {

// One picture on a page of an atlas. Its place is in pixels from the page's upper left corner.
struct AtlasRegion {
  std::string name;
  int page = 0;
  int x = 0, y = 0, width = 0, height = 0;  // the size is the picture's own, before it was turned
  int degrees = 0;                          // how far it lies turned on the page, counter-clockwise
  int offsetX = 0, offsetY = 0;             // what was cut off at the left and the lower edge
  int originalWidth = 0, originalHeight = 0;

  int WidthOnPage() const { return degrees % 180 == 0 ? width : height; }
  int HeightOnPage() const { return degrees % 180 == 0 ? height : width; }
};

struct AtlasPage {
  std::string name;  // the page's picture file
  int width = 0, height = 0;
};

// The text atlas of skeletal animation tools: page blocks, each followed by its regions.
class Atlas {
 public:
  // Failure for a text that is no atlas or places a region outside its page.
  static Atlas Read(std::string_view text);

  const std::vector<AtlasPage>& Pages() const { return pages_; }
  const NamedList<AtlasRegion>& Regions() const { return regions_; }

  // Texture coordinates (v from the bottom) of a point of the region's own picture, 0 to 1 from its lower
  // left.
  Vec2 TexturePoint(const AtlasRegion& region, Vec2 point) const;

 private:
  friend class AtlasReader;
  std::vector<AtlasPage> pages_;
  NamedList<AtlasRegion> regions_;
};

}  // namespace Engine
