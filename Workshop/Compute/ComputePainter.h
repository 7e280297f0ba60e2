#pragma once
#include <optional>
#include <vector>

#include "Painting/Painter.h"
#include "Workshop/Compute/DabKernel.h"

namespace Workshop {

// Another way to paint, for brushes made for it: processors on its object turn hits into dabs, which reach
// the canvases together late in the frame. Tools see it as any other painter with a round tip.
class ComputePainter : public Engine::Component, public Engine::ISpherePainter {
 public:
  Engine::Shared<Engine::Texture> brushShapeTexture;  // without one nothing is painted
  Engine::Color brushColor{1, 0, 0, 1};
  float brushRadius = 0.05f;  // 1 is 1024 pixels of any canvas
  float brushOpacity = 1;
  BlendModeDefinition blendMode;

  Engine::Color GetColor() const override { return brushColor; }
  void SetColor(Engine::Color color) override { brushColor = color; }
  const Engine::Shared<Engine::Texture>& TileTexture() const override { return _tileTexture; }
  void SetTileTexture(Engine::Shared<Engine::Texture> texture) override { _tileTexture = std::move(texture); }
  Engine::PaintModifiers& Modifiers() override { return _modifiers; }

  // A canvas has one mask and one scale in a frame: the last ones.
  void SetMaskForCanvas(Engine::PaintableTexture& canvas, MaskInfo mask);
  void AddPointToBatch(Engine::PaintableTexture& canvas, Engine::Vec2 uv, float radius, float opacity,
                       Engine::Color color, float angle, Engine::Vec2 objectScale);
  void ExecuteCommandsNow();

  void OnLateUpdate() override { ExecuteCommandsNow(); }

 private:
  struct Batch {
    Engine::Ref<Engine::PaintableTexture> canvas;
    std::vector<PaintPoint> points;
    Engine::Vec2 objectScale{1, 1};
    MaskInfo mask;
  };
  Batch& BatchOf(Engine::PaintableTexture& canvas);

  Engine::Shared<Engine::Texture> _tileTexture;
  Engine::PaintModifiers _modifiers;
  std::vector<Batch> _batches;
  std::optional<DabKernel> _kernel;
};

}  // namespace Workshop
