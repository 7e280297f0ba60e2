#include "App/Modes/PixelDrawing/Game/Board/BoardGenerator.h"

#include <algorithm>
#include <cmath>

#include "App/PaintingScreen/Page.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::PixelDrawing {
namespace {

constexpr float ScreenHeight = 10.8f, GroundWidth = 26;

// A frame of wood around a board that is one unit wide.
SceneObject& AddFrame(SceneObject& game) {
  constexpr float Scale = 8.5f, Margin = 0.44f;  // of the frame's picture, to be drawn at its own size
  SceneObject& frame = game.AddChild("Frame");
  auto& picture =
      PaintingScreen::AddSprite(frame, "Picture", "UI/CardFrame", PaintingScreen::PageLayers::Frame);
  picture.SetMode(SpriteMode::Sliced, {Scale + Margin, Scale + Margin + 0.1f});
  picture.Place().SetLocalScale(1 / Scale);
  return frame;
}

}  // namespace

PaletteLayoutInfo::PaletteLayoutInfo(Vec2 canvas, int colors)
    : Width(canvas.x),
      Column(std::max(5, int(std::ceil(Width / 110)))),
      Row(std::min((colors + Column - 1) / Column, 2)),
      CellSize(Width / float(Column)) {}

PaletteLayoutInfo::View PaletteLayoutInfo::ViewOf(float board, Vec2 canvas) const {
  const float palette = float(Row) * CellSize, available = canvas.y - palette - 120;
  const float margin = std::max(0.0f, (available - Width) / 2);
  const float half = board * std::max(1.0f, Width / available) * 0.5f * canvas.y / canvas.x;
  return {half, half * (1 - 2 * (palette + margin) / canvas.y) - board / 2};
}

void BoardGenerator::Open(const Sprite& picture, PixelImageSaveData saved) {
  _data->Load(picture.GetTexture()->Read(), std::move(saved));
  _signs = _paletteData->Draw(_data->Colors.size(), OfRun<Random>());
  Screen::Current().Changed.Add(*this, &BoardGenerator::Fit);
  Fit();
}

void BoardGenerator::Fit() {
  const Vec2 canvas = Toolkit::ScreenUtils::ScreenSizeUI();
  const float board = _data->Size();
  const auto view = PaletteLayoutInfo(canvas, int(_data->Colors.size())).ViewOf(board, canvas);
  _boardCamera->size = view.halfHeight;
  _boardCamera->Place().SetPosition(Vec2{0, view.y});

  const float pixels = Screen::Current().Size().y / (2 * view.halfHeight);
  _tiles->Show(*_data, _config->Wave, TileAtlas(_signs, int(std::ceil(pixels * board / float(_data->Side)))));
  _frame->Place().SetLocalScale(board);
  const float scale = 2 * view.halfHeight / ScreenHeight;
  _ground->Place().SetLocalScale(scale * std::max(1.0f, ScreenHeight * canvas.x / canvas.y / GroundWidth));
}

BoardGenerator& AddBoard(SceneObject& game) {
  SceneObject& view = game.AddChild("Camera");
  SceneObject& board = game.AddChild("Board");
  auto& generator = board.AddComponent<BoardGenerator>();
  generator._boardCamera = view.AddComponent<Camera>();
  generator._ground =
      PaintingScreen::AddSprite(view, "Ground", "Backgrounds/GameDefault", PaintingScreen::PageLayers::Ground)
          .Object();
  generator._frame = AddFrame(game);
  generator._tiles = board.AddComponent<TileRenderer>();
  return generator;
}

}  // namespace App::PixelDrawing
