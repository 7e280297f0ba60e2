#include "Pictures/Figure.h"

#include <algorithm>
#include <stdexcept>

#include "Pictures/Labels.h"

PictureSource WithoutScenery(const PictureSource& picture) {
  PictureSource figure = picture;
  std::erase_if(figure.parts, [&](const PicturePart& part) {
    return part.scenery || (!part.IsShape() && picture.Get(part.on).scenery);
  });
  return figure;
}

std::vector<int> Silhouette(const PictureSource& figure, const std::filesystem::path& scratch) {
  const Labels labels = DrawLabels(figure, scratch);
  std::vector<int> pixels;
  for (int i = 0; i < static_cast<int>(labels.numbers.size()); ++i)
    if (labels.numbers[i] > 0) pixels.push_back(i);
  return pixels;
}

std::vector<int> JoinedSilhouette(const PictureSource& figure, const std::filesystem::path& scratch) {
  constexpr int Gap = 18;              // half the widest gap, in pixels
  constexpr std::size_t Crumbs = 400;  // pixels that don't count as a piece
  Labels labels = DrawLabels(figure, scratch, 2 * Gap);
  for (int& number : labels.numbers) number = number > 0;
  const std::vector<int> depths = labels.Depths();
  for (std::size_t i = 0; i < depths.size(); ++i)
    labels.numbers[i] = labels.numbers[i] && depths[i] > 3 * Gap;
  std::vector<int> largest;
  for (int i = 0; i < static_cast<int>(labels.numbers.size()); ++i) {
    if (labels.numbers[i] != 1) continue;
    std::vector<int> piece = labels.TakePiece(i);
    if (std::min(piece.size(), largest.size()) > Crumbs)
      throw std::runtime_error(
          "one outline must go around the whole figure: let all its shapes touch, or make some scenery");
    if (piece.size() > largest.size()) largest = std::move(piece);
  }
  return largest;
}
