#include "App/Modes/StarsDrawing/Game/Lines/LineSplitter.h"

namespace App::StarsDrawing {

std::vector<std::vector<int>> SplitByLinearTangents(const std::vector<TangentMode>& tangentModes,
                                                    bool isLooped) {
  const int count = int(tangentModes.size());
  std::vector<std::vector<int>> pieces;
  if (count < 2) return pieces;
  const auto addPiece = [&](int from, int to) {
    if (from >= to) return;
    auto& piece = pieces.emplace_back();
    for (int point = from; point <= to; ++point) piece.push_back(point % count);
  };

  std::vector<int> corners;
  for (int point = 0; point < count; ++point)
    if (tangentModes[std::size_t(point)] == TangentMode::Linear) corners.push_back(point);
  if (isLooped && corners.size() <= 1) {
    const int start = corners.empty() ? 0 : corners.front();
    addPiece(start, start + count);
    return pieces;
  }

  int start = 0;
  corners.push_back(isLooped ? count : count - 1);
  for (const int corner : corners) addPiece(std::exchange(start, corner), corner);
  return pieces;
}

}  // namespace App::StarsDrawing
