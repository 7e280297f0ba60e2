#include "App/Modes/DotToDot/Game/WinRun/DotToDotStarRun.h"

#include <algorithm>

#include "Async/Waits.h"

namespace App::DotToDot {
namespace {

constexpr float Shortest = 1e-4f;  // units, so that nothing is divided by 0

float EstimateCurveLength(const Cubic& curve) {
  constexpr int Resolution = 10;
  float length = 0;
  for (int i = 1; i <= Resolution; ++i)
    length += Distance(curve.At(float(i - 1) / Resolution), curve.At(float(i) / Resolution));
  return std::max(length, Shortest);
}

Cubic InWorld(Cubic curve, const Transform& place) {
  for (Vec2& point : curve.points) point = place.WorldPoint(point);
  return curve;
}

}  // namespace

void DotToDotStarRun::BuildPath(const std::vector<Ref<DotConnectionLine>>& lines,
                                const std::vector<DotToDotPicture::ConnectionData>& connections) {
  _pathSegments.clear();
  _current = 0;
  float length = 0;
  for (std::size_t i = 0; i < lines.size(); ++i) {
    const Spline& shape = lines[i]->Shape();
    for (int stretch = 0; stretch < shape.StretchCount(); ++stretch) {
      const Cubic curve = InWorld(shape.Stretch(stretch), lines[i]->Place());
      length += EstimateCurveLength(curve);
      _pathSegments.push_back({curve, length, nullptr});
    }
    _pathSegments.back().dot = connections[i].endDot;
  }
}

Task<> DotToDotStarRun::PlayAnimationAsync(const std::vector<Ref<DotConnectionLine>>& lines,
                                           const std::vector<DotToDotPicture::ConnectionData>& connections,
                                           CancellationToken token) {
  BuildPath(lines, connections);
  _particleHolder.Place().SetPosition(_pathSegments.front().curve.points[0]);
  co_await _particleHolder.PlayParticlesAsync(ColorAt(0), token);
  _particleHolder.StartMovementAnimation(_settings.moveDuration);
  const auto move = [this, token](float distance) { SetPositionByDistance(distance, token); };
  co_await AnimateBetween(*this, move, 0.0f, TotalPathLength(), _settings.moveDuration)
      .Ease(Ease::InOutQuad)
      .End(token);
  token.ThrowIfCancelled();
  _particleHolder.PlayBangParticlesAsync(token).Forget();
  co_await Delay(_settings.endWaitDuration, token);
}

Color DotToDotStarRun::ColorAt(float distance) const {
  return _settings.colorGradient.At(distance / TotalPathLength());
}

void DotToDotStarRun::SetPositionByDistance(float distance, const CancellationToken& token) {
  while (distance >= _pathSegments[_current].end && _current + 1 < _pathSegments.size()) {
    if (const auto& dot = _pathSegments[_current].dot) dot->PlayBangAnimation(token).Forget();
    ++_current;
  }
  BezierSegment& segment = _pathSegments[_current];
  const float start = _current == 0 ? 0 : _pathSegments[_current - 1].end;
  _particleHolder.Place().SetPosition(segment.curve.At(Clamp01((distance - start) / (segment.end - start))));
  _particleHolder.SetColor(ColorAt(distance));
  if (distance < TotalPathLength() || !segment.dot) return;
  std::exchange(segment.dot, nullptr)->PlayBangAnimation(token).Forget();
  _sounds.dotFinalBangSound.Play();
}

}  // namespace App::DotToDot
