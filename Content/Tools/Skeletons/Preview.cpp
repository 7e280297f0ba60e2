#include "Skeletons/Preview.h"

#include <algorithm>
#include <cmath>
#include <nlohmann/json.hpp>
#include <sstream>

#include "Skeletons/PackedSkeleton.h"
#include "Svg.h"

using Json = nlohmann::ordered_json;

namespace {

constexpr int FramesInRow = 8;
constexpr double HeadRoom = 1.2;  // for jumps
constexpr Picture::Pixel Paper = {255, 248, 236, 255};
constexpr Picture::Pixel Between = {200, 190, 210, 255};

void Blend(Picture::Pixel& under, const double (&over)[4]) {
  for (int c = 0; c < 3; ++c)
    under[c] = static_cast<std::uint8_t>(std::lround(over[c] * over[3] + under[c] * (1 - over[3])));
}

void Sample(const Picture& picture, double x, double y, const double (&tint)[4], double (&colour)[4]) {
  const int left = static_cast<int>(std::floor(x - 0.5)), top = static_cast<int>(std::floor(y - 0.5));
  for (double& channel : colour) channel = 0;
  for (int i = 0; i < 4; ++i) {
    const int px = left + i % 2, py = top + i / 2;
    if (px < 0 || py < 0 || px >= picture.width || py >= picture.height) continue;
    const double weight = (1 - std::abs(x - 0.5 - px)) * (1 - std::abs(y - 0.5 - py));
    for (int c = 0; c < 4; ++c) colour[c] += weight * picture.At(px, py)[c] * tint[c];
  }
  colour[3] /= 255;
}

// Draws a part through `place`, which takes a unit square around 0 to pixels of the target.
void Draw(Picture& target, const Picture& part, const Matrix& place, const double (&tint)[4]) {
  if (std::abs(place.a * place.d - place.b * place.c) < 1e-3) return;
  const Matrix back = place.Inverse();
  const double reachX = (std::abs(place.a) + std::abs(place.b)) / 2 + 1,
               reachY = (std::abs(place.c) + std::abs(place.d)) / 2 + 1;
  const int left = std::max(0, static_cast<int>(place.x - reachX)),
            top = std::max(0, static_cast<int>(place.y - reachY));
  const int right = std::min(target.width - 1, static_cast<int>(place.x + reachX));
  const int bottom = std::min(target.height - 1, static_cast<int>(place.y + reachY));
  for (int y = top; y <= bottom; ++y)
    for (int x = left; x <= right; ++x) {
      double u = x + 0.5, v = y + 0.5;
      back.Apply(u, v);
      u += 0.5, v = 0.5 - v;
      if (u < 0 || v < 0 || u > 1 || v > 1) continue;
      double colour[4];
      Sample(part, u * part.width, v * part.height, tint, colour);
      Blend(target.At(x, y), colour);
    }
}

}  // namespace

RegionPictures ReadRegions(const std::string& base) {
  const Picture page = ReadPng(base + ".png");
  std::istringstream atlas(ReadText(base + ".atlas"));
  RegionPictures regions;
  std::string line, name;
  int x = 0, y = 0, width = 0, height = 0;
  while (std::getline(atlas, line)) {
    if (line[0] != ' ') name = line;
    std::sscanf(line.c_str(), "  xy: %d, %d", &x, &y);
    if (std::sscanf(line.c_str(), "  size: %d, %d", &width, &height) == 2)
      regions[name] = page.Cut(x, y, width, height);
  }
  return regions;
}

Picture Frame(const Json& json, const RegionPictures& regions, const std::string& animation, double time,
              double scale) {
  const Json& area = json["skeleton"];
  const double width = area["width"], height = area["height"].get<double>() * HeadRoom, x = area["x"],
               y = area["y"];
  Picture frame(static_cast<int>(width * scale), static_cast<int>(height * scale));
  std::fill(frame.pixels.begin(), frame.pixels.end(), Paper);
  for (int row = 0; row < frame.height; ++row) frame.At(frame.width - 1, row) = Between;
  const PackedSkeleton skeleton(json);
  const std::vector<Matrix> world = skeleton.World(skeleton.Pose(animation, time));
  const Matrix camera = {scale, 0, 0, -scale, -x * scale, (y + height) * scale};
  for (const DrawnPart& part : skeleton.Parts(animation, time))
    Draw(frame, regions.at(part.region), camera * world[part.bone] * part.place, part.colour);
  return frame;
}

Picture Strip(const Json& json, const RegionPictures& regions, const std::string& animation, int frames,
              double scale) {
  const double duration = PackedSkeleton(json).Duration(animation);
  Picture strip;
  for (int i = 0; i < frames; ++i) {
    const Picture frame =
        Frame(json, regions, animation, frames > 1 ? duration * i / (frames - 1) : 0, scale);
    if (i == 0)
      strip = Picture(frame.width * std::min(frames, FramesInRow),
                      frame.height * ((frames + FramesInRow - 1) / FramesInRow));
    strip.Paste(frame, i % FramesInRow * frame.width, i / FramesInRow * frame.height);
  }
  return strip;
}
