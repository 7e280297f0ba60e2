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
  std::vector<Shared<Texture>> brushShapes;
};
struct BrushConnectorConfig {
  bool connectHits = true, clipConnected = true;
};
struct BrushModifiersConfig {
  Shared<Texture> paperTexture;
};

// What the panel shows, a struct for each group of settings. Brushes take these values on.
struct BrushShapeModel {
  explicit BrushShapeModel(const BrushShapeConfig& config)
      : currentShape("Brush Shape", config.brushShapes.empty() ? nullptr : config.brushShapes.front()) {}
  BrushParameter<Shared<Texture>> currentShape;
};

struct BrushPropertiesModel {
  explicit BrushPropertiesModel(const DecalPainter& brush)
      : opacity("Opacity", brush.opacity, 0, 1), radius("Radius", brush.radius, 0.01f, 2) {}
  BrushParameterFloat opacity, radius;
};

struct BrushConnectorModel {
  explicit BrushConnectorModel(const BrushConnectorConfig& config)
      : connectHits("ConnectHits", config.connectHits),
        clipConnected("ClipConnected", config.clipConnected) {}
  BrushParameter<bool> connectHits, clipConnected;
};

struct BrushModifiersModel {
  explicit BrushModifiersModel(const DecalPainter& brush)
      : randomizeAngle("Random Angle", bool(brush.modifiers.Find<RandomAngle>())),
        randomizeScale("Random Scale", bool(brush.modifiers.Find<RandomScale>())),
        usePaperTexture("Paper Texture", bool(brush.tileTexture)) {}
  BrushParameter<bool> randomizeAngle, randomizeScale, usePaperTexture;
  PaintModifiers::Item angleModifier = std::make_shared<RandomAngle>();
  PaintModifiers::Item scaleModifier = std::make_shared<RandomScale>();
};

struct BrushBehaviourModel {
  BrushBehaviourModel() : interval("Interval", 30, 0, 50), hitLimit("HitLimit", 100, 1, 200) {}
  HitFrequency frequency = HitFrequency::WhenMoved;
  BrushParameterFloat interval, hitLimit;
};

}  // namespace Workshop
