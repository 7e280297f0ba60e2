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
  constexpr std::size_t Crumbs = 400;  // pixels that don't count as a piece
  Labels labels = DrawLabels(figure, scratch);
  for (int& number : labels.numbers) number = number > 0;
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
