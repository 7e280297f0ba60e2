#include "App/Modes/StarsDrawing/Game/Paths/PathLengths.h"

#include <algorithm>

namespace App::StarsDrawing {

PathLengths::PathLengths(const SkeletonPath& path) {
  for (int curve = 0; curve < path.CurveCount(); ++curve) {
    const Cubic cubic = path.Curve(curve);
    for (int chord = 1; chord <= ChordsOfCurve; ++chord)
      _lengths.push_back(_lengths.back() + Distance(cubic.At(float(chord - 1) / ChordsOfCurve),
                                                    cubic.At(float(chord) / ChordsOfCurve)));
  }
}

PathPointMetadata PathLengths::PlaceAt(float distance) const {
  const auto end = std::lower_bound(_lengths.begin() + 1, _lengths.end() - 1, distance);
  const auto chord = int(end - _lengths.begin()) - 1;
  const float start = *(end - 1), length = *end - start;
  const float share = length > 0 ? Clamp01((distance - start) / length) : 0;
  return {chord / ChordsOfCurve, (float(chord % ChordsOfCurve) + share) / ChordsOfCurve};
}

}  // namespace App::StarsDrawing
