#include "App/Modes/PixelDrawing/Game/Board/BoardGenerator.h"

#include <algorithm>
#include <cmath>

#include "App/PaintingScreen/NumberPalette/SquarePicture.h"
#include "App/PaintingScreen/Page.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::PixelDrawing {
namespace {

using PaintingScreen::SquarePicture;

constexpr float ScreenHeight = 10.8f, GroundWidth = 26;

}  // namespace

void BoardGenerator::Open(const Sprite& picture, PixelImageSaveData saved) {
  _data->Load(picture.GetTexture()->Read(), std::move(saved));
  _signs = _paletteData->Draw(_data->colors.size(), OfRun<Random>());
  Screen::Current().changed.Add(*this, &BoardGenerator::Fit);
  Fit();
}

void BoardGenerator::Fit() {
  const Vec2 canvas = Toolkit::ScreenUtils::ScreenSizeUI();
  const float board = _data->Size();
  const float height = board / SquarePicture::ShareOfScreen(), scale = height / ScreenHeight;
  boardCamera->size = height / 2;

  const float pixels = Screen::Current().Size().y / height;
  tiles->Show(*_data, _config->wave, TileAtlas(_signs, int(std::ceil(pixels * board / float(_data->side)))));
  PaintingScreen::FitFrame(*frame, {board, board}, SquarePicture::FrameWidth / 100, scale);
  ground->Place().SetLocalScale(scale * std::max(1.0f, ScreenHeight * canvas.x / canvas.y / GroundWidth));
}

BoardGenerator& AddBoard(SceneObject& game) {
  SceneObject& view = game.AddChild("Camera");
  SceneObject& board = game.AddChild("Board");
  auto& generator = board.AddComponent<BoardGenerator>();
  generator.boardCamera = view.AddComponent<Camera>();
  generator.ground =
      PaintingScreen::AddSprite(view, "Ground", "Backgrounds/GameDefault", PaintingScreen::PageLayers::Ground)
          .Object();
  generator.frame =
      PaintingScreen::AddSprite(game, "Frame", "UI/PageFrame", PaintingScreen::PageLayers::Frame);
  generator.tiles = board.AddComponent<TileRenderer>();
  return generator;
}

}  // namespace App::PixelDrawing
