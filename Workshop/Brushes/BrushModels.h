#pragma once
#include <memory>
#include <vector>

#include "Painting/HitScreen.h"
#include "Painting/Painter.h"
#include "Workshop/Brushes/BrushParameter.h"

namespace Workshop {

using namespace Engine;
using namespace App::Tools;

// What the panel begins with.
struct BrushShapeConfig {
  std::vector<Shared<Texture>> BrushShapes;
};
struct BrushConnectorConfig {
  bool ConnectHits = true, ClipConnected = true;
};
struct BrushModifiersConfig {
  Shared<Texture> PaperTexture;
};

// What the panel shows, a struct for each group of settings. Brushes take these values on.
struct BrushShapeModel {
  explicit BrushShapeModel(const BrushShapeConfig& config)
      : CurrentShape("Brush Shape", config.BrushShapes.empty() ? nullptr : config.BrushShapes.front()) {}
  BrushParameter<Shared<Texture>> CurrentShape;
};

struct BrushPropertiesModel {
  explicit BrushPropertiesModel(const DecalPainter& brush)
      : Opacity("Opacity", brush.opacity, 0, 1), Radius("Radius", brush.radius, 0.01f, 2) {}
  BrushParameterFloat Opacity, Radius;
};

struct BrushConnectorModel {
  explicit BrushConnectorModel(const BrushConnectorConfig& config)
      : ConnectHits("ConnectHits", config.ConnectHits),
        ClipConnected("ClipConnected", config.ClipConnected) {}
  BrushParameter<bool> ConnectHits, ClipConnected;
};

struct BrushModifiersModel {
  explicit BrushModifiersModel(const DecalPainter& brush)
      : RandomizeAngle("Random Angle", bool(brush.modifiers.Find<RandomAngle>())),
        RandomizeScale("Random Scale", bool(brush.modifiers.Find<RandomScale>())),
        UsePaperTexture("Paper Texture", bool(brush.tileTexture)) {}
  BrushParameter<bool> RandomizeAngle, RandomizeScale, UsePaperTexture;
  PaintModifiers::Item AngleModifier = std::make_shared<RandomAngle>();
  PaintModifiers::Item ScaleModifier = std::make_shared<RandomScale>();
};

struct BrushBehaviourModel {
  BrushBehaviourModel() : Interval("Interval", 30, 0, 50), HitLimit("HitLimit", 100, 1, 200) {}
  HitFrequency Frequency = HitFrequency::WhenMoved;
  BrushParameterFloat Interval, HitLimit;
};

}  // namespace Workshop
