#include "App/Modes/StarsDrawing/Game/Lines/LinesService.h"

#include "App/Modes/StarsDrawing/Game/Lines/LineSplitter.h"
#include "App/Modes/StarsDrawing/Game/StarsConfigs.h"
#include "Async/Waits.h"
#include "Core/Time.h"
#include "Graphics/Camera.h"

namespace App::StarsDrawing {
namespace {

Rect BoundsOf(const std::vector<Vec2>& points) {
  Rect bounds = Rect::Around(points.empty() ? Vec2{} : points.front(), {});
  for (const Vec2 point : points) bounds = bounds.Including(Rect::Around(point, {}));
  return bounds;
}

}  // namespace

Rect LinesService::SpawnLinesForStep(const PathGenerationData& path, int sortingOrder) {
  ResetLines();
  for (const auto& piece : SplitByLinearTangents(path.tangentModes, path.isLooped))
    AddLine(path, piece, sortingOrder);
  return BoundsOf(path.points);
}

void LinesService::AddLine(const PathGenerationData& path, const std::vector<int>& piece, int sortingOrder) {
  std::vector<Vec2> points;
  std::vector<TangentMode> modes;
  for (const int point : piece) {
    points.push_back(path.points[std::size_t(point)]);
    modes.push_back(path.tangentModes[std::size_t(point)]);
  }
  auto& view = Object().AddChild("Line").AddComponent<ErasableLineView>();
  Line& line = _lines.emplace_back(Line{ErasableLine(std::move(points), piece), view, {}});
  view.Show(line.model, modes);
  view.SetSortingOrder(sortingOrder);
}

void LinesService::AppearLines() { FadeTo(1); }

void LinesService::FadeTo(float alpha) {
  _fade.Kill();
  const auto set = [this](float now) {
    _alpha = now;
    for (const Line& line : _lines) line.view->SetAlpha(now);
  };
  _fade = AnimateBetween(*this, set, _alpha, alpha, FadeTime);
}

void LinesService::ResetLines() {
  _fade.Kill();
  _alpha = 0;
  for (const Line& line : _lines) line.view->Object().Destroy();
  _lines.clear();
}

float LinesService::GetFillAmount() const {
  int marked = 0, all = 0;
  for (const Line& line : _lines) {
    marked += line.model.MarkedSegmentsCount();
    all += line.model.SegmentCount();
  }
  return all == 0 ? 1 : float(marked) / float(all);
}

Task<> LinesService::OnLastLineErased(CancellationToken token) {
  FadeTo(0);
  co_await Delay(UntilReleased, token);
  ResetLines();
}

// Where two lines are near each other, the finger means the nearer one. Close to a corner it means both.
void LinesService::HandleInput(const std::vector<Vec2>& screenPositions) {
  if (_lines.empty()) return;
  const Camera& camera = *Camera::Main();
  _positions.clear();
  for (const Vec2 position : screenPositions) _positions.push_back(camera.ToWorld(position));
  for (Line& line : _lines) FindClosestPointIndexes(line.model.Points(), _positions, line.closest);

  const StarTracingConfig& config = StarTracingConfig::Current();
  for (std::size_t i = 0; i < _positions.size(); ++i) {
    float nearest = config.touchDistance;
    for (const Line& line : _lines) nearest = std::min(nearest, std::sqrt(line.closest[i].squaredDistance));
    const float reach = std::min(config.touchDistance, nearest + config.spacing / 2);
    for (Line& line : _lines)
      if (line.closest[i].squaredDistance <= reach * reach) Touch(line, line.closest[i].index, _positions[i]);
  }
}

void LinesService::Touch(Line& line, int point, Vec2 position) {
  const int segment = line.model.SegmentAt(point);
  if (line.model.EraseSegment(segment)) {
    line.view->Erase(segment);
    _lastEraseTime = Time::Now();
  }
  lineSegmentErased(line.model.StarOf(segment), position);
}

}  // namespace App::StarsDrawing
