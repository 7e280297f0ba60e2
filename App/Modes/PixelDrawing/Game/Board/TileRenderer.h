#pragma once
#include "App/Modes/PixelDrawing/Game/Board/PixelArtRuntimeData.h"
#include "App/Modes/PixelDrawing/Game/Board/TileAtlas.h"
#include "Graphics/Renderer.h"

namespace App::PixelDrawing {

// Draws the board around its object's place: white with lines, and on it all tiles in one go. Thousands of
// objects would take longer than a frame.
class TileRenderer : public Renderer {
 public:
  Color backColor = Color::Hex(0xE5DDEE);  // the lines
  Color canvasColor = White;

  void Show(PixelArtRuntimeData& data, const WaveAnimationConfig& wave, TileAtlas atlas);

  Rect Bounds() const override;
  void AddTo(DrawList& list) override;

 private:
  void AddGround(DrawList& list) const;
  void AddTile(DrawList& list, const Tile& tile, double now) const;
  void AddPart(DrawList& list, Vec2 center, float size, const Rect& part, Color color) const;

  PixelArtRuntimeData* _data = nullptr;
  const WaveAnimationConfig* _wave = nullptr;
  TileAtlas _atlas;
};

}  // namespace App::PixelDrawing
