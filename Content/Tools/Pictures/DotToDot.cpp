#include "Pictures/DotToDot.h"

#include <algorithm>
#include <cmath>

#include "Pictures/ColoringPage.h"
#include "Pictures/Contour.h"
#include "Pictures/Figure.h"
#include "Pictures/Inking.h"
#include "Pictures/Layers.h"
#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;

constexpr std::size_t UsualCount = 14, FewestDots = 4;
constexpr double ClosestDots = 90;     // pixels: fingers must tell them apart
constexpr std::size_t CurveStep = 12;  // points of the contour between two of a curve

Json ConnectionJson(const std::vector<Place>& contour, std::size_t from, std::size_t to,
                    const PictureSource& picture) {
  const std::size_t size = contour.size(), points = (to + size - from) % size;
  const std::size_t parts = std::max<std::size_t>(1, points / CurveStep);
  Json curve = Json::array();
  for (std::size_t i = 0; i <= parts; ++i) {
    const std::size_t at = from + points * i / parts;
    const std::size_t before = i == 0 ? at : at - 1, after = i == parts ? at : at + 1;
    const Place &here = contour[at % size], &a = contour[before % size], &b = contour[after % size];
    const double reach =
        static_cast<double>(points) / static_cast<double>(parts) / 3 / static_cast<double>(after - before);
    const auto round = [](double value) { return std::round(value * 10) / 10 + 0.0; };
    curve.push_back({round(here.x - picture.width / 2), round(picture.height / 2 - here.y),
                     round((b.x - a.x) * reach), round((a.y - b.y) * reach)});
  }
  return curve;
}

double Distance(const Place& a, const Place& b) { return std::hypot(b.x - a.x, b.y - a.y); }

}  // namespace

// Corners first, then the middle of the longest gap that has room for a dot, again and again.
std::vector<std::size_t> ChooseDots(const std::vector<Place>& contour, std::size_t count) {
  std::vector<std::size_t> dots = {0};
  const auto isFree = [&](std::size_t point) {
    return std::all_of(dots.begin(), dots.end(), [&](std::size_t dot) {
      return Distance(contour[dot], contour[point]) >= ClosestDots;
    });
  };
  for (const std::size_t corner : CornersOf(contour))
    if (dots.size() < count && isFree(corner)) dots.push_back(corner);
  std::sort(dots.begin(), dots.end());
  while (dots.size() < count) {
    std::size_t widest = 0, middle = 0;
    for (std::size_t i = 0; i < dots.size(); ++i) {
      const std::size_t next = i + 1 < dots.size() ? dots[i + 1] : contour.size();
      const std::size_t gap = next - dots[i], between = dots[i] + gap / 2;
      if (gap > widest && isFree(between)) widest = gap, middle = between;
    }
    if (widest == 0) break;
    dots.insert(std::upper_bound(dots.begin(), dots.end(), middle), middle);
  }
  return dots;
}

void PackDotToDot(const PictureSource& picture, const std::filesystem::path& folder,
                  const std::filesystem::path& sprites) {
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(folder);
  std::filesystem::create_directories(sprites);
  const std::filesystem::path scratch = folder / "scratch.png";
  const PictureSource figure = WithoutScenery(picture);
  const std::vector<int> pixels = JoinedSilhouette(figure, scratch);
  const std::vector<Place> contour = TraceContour(pixels, static_cast<int>(picture.width));
  const std::vector<std::size_t> dots = ChooseDots(contour, picture.uses["dots"].value("count", UsualCount));
  if (dots.size() < FewestDots) throw std::runtime_error("the figure is too small for dots: draw it larger");
  const Picture lines = DrawLines(figure, scratch);
  Json all = {
      {"size", {picture.width, picture.height}}, {"dots", Json::array()}, {"connections", Json::array()}};
  for (std::size_t i = 0; i < dots.size(); ++i) {
    const Json curve = ConnectionJson(contour, dots[i], dots[(i + 1) % dots.size()], picture);
    all["dots"].push_back({curve[0][0], curve[0][1]});
    all["connections"].push_back(curve);
  }
  all["background"] = WriteLayer(Covering(pixels, lines.width, lines.height), "background", folder);
  all["stroke"] = WriteLayer(lines, "stroke", folder);
  WriteText(folder / "picture.json", all.dump());
  WritePng(sprites / (picture.name + ".png"), PageIcon(lines));
  WritePng(sprites / (picture.name + "Color.png"), DrawIcon(figure, scratch, 1.0 / 3));
}
