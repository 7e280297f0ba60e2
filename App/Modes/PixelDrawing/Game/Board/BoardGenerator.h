#pragma once
#include "App/Modes/PixelDrawing/Game/Board/TileRenderer.h"
#include "Graphics/Camera.h"
#include "Graphics/SpriteRenderer.h"
#include "Scene/SceneObject.h"

namespace App::PixelDrawing {

// Makes a board of a picture and shows it as large as there is room for.
class BoardGenerator : public Component {
 public:
  Required<Camera> boardCamera{*this, "boardCamera"};
  Required<TileRenderer> tiles{*this, "tiles"};
  Required<SpriteRenderer> frame{*this, "frame"};
  Required<SceneObject> ground{*this, "ground"};  // behind everything, always as large as the screen

  // Each time a picture is opened, the signs of its colours are drawn by lot.
  void Open(const Sprite& picture, PixelImageSaveData saved);
  const std::vector<PixelDrawingPaletteImage>& Signs() const { return _signs; }
  PixelArtRuntimeData& Data() const { return *_data; }

 private:
  void Fit();

  Needs<PixelArtRuntimeData> _data{*this};
  Needs<PixelDrawingPaletteData> _paletteData{*this};
  Needs<PixelDrawingGameplayAnimationConfig> _config{*this};
  std::vector<PixelDrawingPaletteImage> _signs;
};

// Board, frame and ground with a camera of their own.
BoardGenerator& AddBoard(SceneObject& game);

}  // namespace App::PixelDrawing
