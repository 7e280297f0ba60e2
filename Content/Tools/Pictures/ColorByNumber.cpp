#include "Pictures/ColorByNumber.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "Pictures/ColoringPage.h"
#include "Pictures/Inking.h"
#include "Pictures/Labels.h"
#include "Pictures/Layers.h"
#include "Pictures/Regions.h"
#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;

constexpr int Quarters = 4;
constexpr std::size_t FewestRegions = 2, FewestColours = 3;

// One number: what can be seen of a shape within a quarter.
struct Field {
  std::string name, colour;
  int quarter = 0;
  std::vector<int> pixels;
  double reach = 0;
  int widest = 0;  // the pixel farthest from the field's edge and all lines
};

int QuarterOf(int x, int y, int side) {
  const bool right = 2 * x >= side, below = 2 * y >= side;
  return below ? (right ? 2 : 3) : (right ? 1 : 0);
}

// The colour of the tools' palette that comes closest.
std::string PaletteColour(const std::string& colour, const std::filesystem::path& palette) {
  const auto distance = [&](const std::string& other) {
    double sum = 0;
    for (int i = 1; i < 7; i += 2)
      sum += std::pow(
          std::stoi(colour.substr(i, 2), nullptr, 16) - std::stoi(other.substr(i, 2), nullptr, 16), 2);
    return sum;
  };
  std::string nearest;
  const Json known = Json::parse(ReadText(palette));
  for (const Json& each : known.at("colors")) {
    const std::string other = each.at("color");
    if (nearest.empty() || distance(other) < distance(nearest)) nearest = other;
  }
  return nearest;
}

// Cuts a page's region at the middle lines. What no finger could hit stays with the largest part of the
// region.
void AddFields(const PageRegion& region, const Picture& page, std::vector<Field>& fields) {
  const int side = page.height, left = (page.width - side) / 2;
  Labels quarters{side, side, std::vector<int>(static_cast<std::size_t>(side) * side, -1)};
  std::vector<Field> own(Quarters);
  for (const int pixel : region.pixels) {
    const int x = pixel % page.width - left, y = pixel / page.width;
    if (x < 0 || x >= side) continue;
    const int quarter = QuarterOf(x, y, side);
    quarters.numbers[y * side + x] = quarter;
    own[quarter].pixels.push_back(y * side + x);
  }
  const std::vector<int> depths = quarters.Depths();
  for (int i = 0; i < side * side; ++i)
    if (page.At(i % side + left, i / side)[3] > 0) quarters.numbers[i] = Quarters;
  const std::vector<int> clear = quarters.Depths();
  for (int quarter = 0; quarter < Quarters; ++quarter) {
    Field& field = own[quarter];
    field.name = region.name + "-q" + std::to_string(quarter);
    field.colour = region.part->colour;
    field.quarter = quarter;
    int widest = 0;
    for (const int pixel : field.pixels) {
      field.reach = std::max(field.reach, depths[pixel] / 3.0);
      if (quarters.numbers[pixel] == quarter && clear[pixel] > widest)
        widest = clear[pixel], field.widest = pixel;
    }
  }
  std::sort(own.begin(), own.end(), [](const Field& a, const Field& b) { return a.reach > b.reach; });
  for (std::size_t i = own.size() - 1; i > 0; --i) {
    if (own[i].reach >= SmallestReach) continue;
    own[0].pixels.insert(own[0].pixels.end(), own[i].pixels.begin(), own[i].pixels.end());
    own.erase(own.begin() + static_cast<std::ptrdiff_t>(i));
  }
  if (own[0].reach >= SmallestReach) fields.insert(fields.end(), own.begin(), own.end());
}

void Check(const std::vector<Field>& fields, std::size_t colours) {
  for (int quarter = 0; quarter < Quarters; ++quarter)
    if (std::count_if(fields.begin(), fields.end(), [&](const Field& f) { return f.quarter == quarter; }) <
        static_cast<std::ptrdiff_t>(FewestRegions))
      throw std::runtime_error(
          "to colour by number, each quarter of the middle square needs two shapes: add scenery "
          "(quarter " +
          std::to_string(quarter + 1) + " from the upper left, clockwise)");
  if (colours < FewestColours)
    throw std::runtime_error("to colour by number, the picture needs three colours");
}

Picture Square(const Picture& picture) {
  return picture.Cut((picture.width - picture.height) / 2, 0, picture.height, picture.height);
}

}  // namespace

void PackColorByNumber(const PictureSource& picture, const std::filesystem::path& folder,
                       const std::filesystem::path& sprites) {
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(folder);
  std::filesystem::create_directories(sprites);
  const std::filesystem::path scratch = folder / "scratch.png";
  const std::filesystem::path palette = picture.ContentFolder() / "Settings/Palette.json";
  const Picture page = DrawLines(picture, scratch), lines = Square(page);
  std::vector<Field> fields;
  for (const PageRegion& region : FindRegions(picture, scratch))
    if (region.part) AddFields(region, page, fields);
  std::vector<std::string> colours;
  Json states = Json::array();
  for (int quarter = 0; quarter < Quarters; ++quarter)
    states.push_back({{"index", quarter}, {"regions", Json::array()}});
  const int side = lines.height;
  for (const Field& field : fields) {
    const std::string colour = PaletteColour(field.colour, palette);
    auto known = std::find(colours.begin(), colours.end(), colour);
    if (known == colours.end()) known = colours.insert(known, colour);
    Json region = WriteLayer(Covering(field.pixels, side, side), field.name, folder);
    region["color"] = known - colours.begin();
    region["label"] = {field.widest % side - side / 2, side / 2 - field.widest / side};
    states[field.quarter]["regions"].push_back(region);
  }
  Check(fields, colours.size());
  const Json all = {{"size", {side, side}},
                    {"colors", colours},
                    {"states", states},
                    {"lines", WriteLayer(lines, "lines", folder)}};
  WriteText(folder / "picture.json", all.dump());
  WritePng(sprites / (picture.name + "Line.png"), PageIcon(lines));
  WritePng(sprites / (picture.name + "Color.png"), Square(DrawIcon(picture, scratch, 1.0 / 3)));
}
