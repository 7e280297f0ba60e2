#include "App/Modes/DotToDot/Game/Lines/DotConnectionLine.h"

#include <algorithm>

#include "App/Modes/DotToDot/Game/Picture/DotToDotLayers.h"
#include "UI/Image.h"

namespace App::DotToDot {
namespace {

SplinePoint At(Vec2 place) { return {.position = place, .mode = TangentMode::Broken}; }

// A straight line of so many points.
DotConnectionLine::Curve Straight(Vec2 from, Vec2 to, std::size_t count) {
  DotConnectionLine::Curve line;
  for (std::size_t i = 0; i < count; ++i) line.push_back(At(Lerp(from, to, float(i) / float(count - 1))));
  return line;
}

}  // namespace

void DotConnectionLine::OnCreated() {
  _line = &Object().Get<SplineRenderer>();
  _glintEffect = &Object().Get<DotToDotGlintEffect>();
}

void DotConnectionLine::Setup(DotPoint& start, DotPoint& end, Curve curve) {
  _start = start;
  _end = end;
  _curve = std::move(curve);
  _line->color = White;
  _glintEffect->ResetToGray();
  Object().SetActive(true);
  UpdateDragPosition(start.Center());
}

void DotConnectionLine::UpdateDragPosition(Vec2 world) {
  _tipMove.Kill();
  _tip = world;
  _line->spline.SetPoints(Straight(Place().LocalPoint(_start->Center()), Place().LocalPoint(world), 2));
}

void DotConnectionLine::Shrink() { MoveTip(_tip, _start->Center()); }

Tween DotConnectionLine::MoveTip(Vec2 from, Vec2 to) {
  _tipMove.Kill();
  const auto move = [this](Vec2 tip) {
    _tip = tip;
    _line->spline.SetPoints(Straight(Place().LocalPoint(_start->Center()), Place().LocalPoint(tip), 2));
  };
  return _tipMove = AnimateBetween(*this, move, from, to, _config.lineShrinkDuration);
}

Task<> DotConnectionLine::ConnectFrom(Vec2 world, CancellationToken token) {
  _end->PlayConnectAnimation();
  co_await MoveTip(world, _end->Center()).End(token);
  const Task<> glint = _glintEffect->PlayGlintAnimation(token);
  co_await BendAsync(token);
  co_await glint;
}

Task<> DotConnectionLine::BendAsync(CancellationToken token) {
  const Curve straight = Straight(_curve.front().position, _curve.back().position, _curve.size());
  const auto bend = [this, &straight](float share) { Bend(straight, share); };
  co_await AnimateBetween(*this, bend, 0.0f, 1.0f, _config.lineCompleteAnimationDuration)
      .Ease(Ease::InOutSine)
      .End(token);
}

void DotConnectionLine::Bend(const Curve& from, float share) {
  Curve bent = _curve;
  for (std::size_t i = 0; i < bent.size(); ++i) {
    bent[i].position = Lerp(from[i].position, _curve[i].position, share);
    bent[i].leftTangent *= share;
    bent[i].rightTangent *= share;
  }
  _line->spline.SetPoints(std::move(bent));
}

Task<> DotConnectionLine::HideAsync() {
  const auto fade = [this](float alpha) { _line->color = White.WithAlpha(alpha); };
  co_await AnimateBetween(*this, fade, 1.0f, 0.0f, _config.winStrokeFadeDuration).End(Lifetime());
  Object().SetActive(false);
}

DotConnectionLine& DotLineFactory::GetLine(SceneObject& parent, DotPoint& start, DotPoint& end,
                                           DotConnectionLine::Curve curve) {
  const auto isFree = [](const Ref<DotConnectionLine>& line) {
    return line && !line->Object().IsActiveSelf();
  };
  auto found = std::ranges::find_if(_lines, isFree);
  if (found == _lines.end()) {
    SceneObject& object = parent.AddChild("Line", [](SceneObject& line) {
      auto& renderer = line.AddComponent<SplineRenderer>();
      renderer.SetProfile({UI::SpriteNamed("Dots/Line")});
      renderer.SetSortingOrder(DotToDotLayers::Lines);
      line.AddComponent<DotToDotGlintEffect>();
      line.AddComponent<DotConnectionLine>();
    });
    found = _lines.insert(_lines.end(), object.Get<DotConnectionLine>());
  }
  (*found)->Setup(start, end, std::move(curve));
  return **found;
}

}  // namespace App::DotToDot
