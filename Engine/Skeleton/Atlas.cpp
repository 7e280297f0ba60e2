#include "Skeleton/Atlas.h"

#include <algorithm>
#include <charconv>
#include <utility>

#include "Core/Failure.h"

namespace Engine {
namespace {

constexpr int LargestPage = 16384;

std::string_view Trimmed(std::string_view text) {
  const auto first = text.find_first_not_of(" \t\r");
  if (first == std::string_view::npos) return {};
  return text.substr(first, text.find_last_not_of(" \t\r") - first + 1);
}

std::string_view NextLine(std::string_view& text) {
  const auto end = std::min(text.find('\n'), text.size());
  const auto line = Trimmed(text.substr(0, end));
  text.remove_prefix(std::min(end + 1, text.size()));
  return line;
}

int Whole(std::string_view text, std::string_view line) {
  int value = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  if (error != std::errc{} || end != text.data() + text.size() || value < -LargestPage || value > LargestPage)
    throw Failure("atlas: bad number in \"" + std::string(line) + "\"");
  return value;
}

// "name: 1, 2, 3"
struct Property {
  std::string_view line, name, values;

  static Property Of(std::string_view line) {
    const auto colon = line.find(':');
    if (colon == std::string_view::npos) return {line, {}, {}};
    return {line, Trimmed(line.substr(0, colon)), line.substr(colon + 1)};
  }
  template <class... Ints>
  void ReadInto(Ints&... targets) const {
    auto rest = values;
    const auto next = [&] {
      const auto comma = std::min(rest.find(','), rest.size());
      const int value = Whole(Trimmed(rest.substr(0, comma)), line);
      rest.remove_prefix(std::min(comma + 1, rest.size()));
      return value;
    };
    ((targets = next()), ...);
    if (!rest.empty()) throw Failure("atlas: too many numbers in \"" + std::string(line) + "\"");
  }
};

int DegreesOf(const Property& property) {
  const auto value = Trimmed(property.values);
  if (value == "true") return 90;
  if (value == "false") return 0;
  const int degrees = Whole(value, property.line);
  if (degrees < 0 || degrees >= 360 || degrees % 90 != 0)
    throw Failure("atlas: a region can't be turned by \"" + std::string(value) + "\"");
  return degrees;
}

}  // namespace

class AtlasReader {
 public:
  Atlas Read(std::string_view text) {
    while (!text.empty()) ReadLine(NextLine(text));
    FinishRegion();
    if (atlas_.pages_.empty()) throw Failure("atlas: no page in it");
    return std::move(atlas_);
  }

 private:
  // A page begins after an empty line (or at the start), a region with any other line that is no property.
  void ReadLine(std::string_view line) {
    if (line.empty()) return EndPage();
    const auto property = Property::Of(line);
    if (!inPage_)
      BeginPage(line);
    else if (property.name.empty())
      BeginRegion(line);
    else if (inRegion_)
      ReadRegionProperty(property);
    else if (property.name == "size")
      property.ReadInto(atlas_.pages_.back().width, atlas_.pages_.back().height);
  }

  void BeginPage(std::string_view name) {
    inPage_ = true;
    atlas_.pages_.push_back({std::string(name)});
  }
  void EndPage() {
    FinishRegion();
    inPage_ = false;
  }
  void BeginRegion(std::string_view name) {
    FinishRegion();
    inRegion_ = true;
    region_ = {std::string(name), int(atlas_.pages_.size()) - 1};
  }

  void ReadRegionProperty(const Property& property) {
    auto& region = region_;
    if (property.name == "bounds") property.ReadInto(region.x, region.y, region.width, region.height);
    if (property.name == "xy") property.ReadInto(region.x, region.y);
    if (property.name == "size") property.ReadInto(region.width, region.height);
    if (property.name == "offsets")
      property.ReadInto(region.offsetX, region.offsetY, region.originalWidth, region.originalHeight);
    if (property.name == "offset") property.ReadInto(region.offsetX, region.offsetY);
    if (property.name == "orig") property.ReadInto(region.originalWidth, region.originalHeight);
    if (property.name == "rotate") region.degrees = DegreesOf(property);
  }

  void FinishRegion() {
    if (!std::exchange(inRegion_, false)) return;
    auto& region = region_;
    if (region.originalWidth == 0) region.originalWidth = region.width;
    if (region.originalHeight == 0) region.originalHeight = region.height;
    const auto& page = atlas_.pages_.back();
    const bool inside = region.x >= 0 && region.y >= 0 && region.width > 0 && region.height > 0 &&
                        region.x + region.WidthOnPage() <= page.width &&
                        region.y + region.HeightOnPage() <= page.height;
    if (!inside)
      throw Failure("atlas: region \"" + region.name + "\" does not lie on page \"" + page.name + "\"");
    if (region.originalWidth <= 0 || region.originalHeight <= 0)
      throw Failure("atlas: region \"" + region.name + "\" has no original size");
    atlas_.regions_.Add(std::move(region));
  }

  Atlas atlas_;
  AtlasRegion region_;  // being read
  bool inPage_ = false;
  bool inRegion_ = false;
};

Atlas Atlas::Read(std::string_view text) { return AtlasReader().Read(text); }

Vec2 Atlas::TexturePoint(const AtlasRegion& region, Vec2 point) const {
  Vec2 turned = point;
  if (region.degrees == 90) turned = {1 - point.y, point.x};
  if (region.degrees == 180) turned = {1 - point.x, 1 - point.y};
  if (region.degrees == 270) turned = {point.y, 1 - point.x};
  const auto& page = pages_[std::size_t(region.page)];
  const float x = float(region.x) + turned.x * float(region.WidthOnPage());
  const float down = float(region.y) + (1 - turned.y) * float(region.HeightOnPage());
  return {x / float(page.width), 1 - down / float(page.height)};
}

}  // namespace Engine
