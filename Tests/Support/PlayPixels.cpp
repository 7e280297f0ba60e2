#include "Support/PlayPixels.h"

#include <cstdio>

#include "App/Modes/PixelDrawing/Content/PixelDrawingCards.h"
#include "App/Modes/PixelDrawing/Game/Board/BoardGenerator.h"
#include "Scene/Scenes.h"
#include "Support/Player.h"

namespace Play {
namespace {

using namespace Engine;
using App::PixelDrawing::BoardGenerator;
using App::PixelDrawing::Tile;

// Paints up to `tiles` tiles of one colour with a finger that stays down. Returns how many are left for the
// next colour.
int PaintColor(Player& player, const BoardGenerator& board, int number, int tiles) {
  const std::string button = "Color " + std::to_string(number + 1);
  player.WaitForObject(button, 5);
  player.Tap(button);
  bool isDown = false;
  for (const Tile* tile : board.Data().TilesOf(number)) {
    if (tile->isPainted || tiles == 0) continue;
    const Vec2 place = board.boardCamera->ToScreen(board.Data().CenterOf(*tile));
    std::exchange(isDown, true) ? player.Move(place) : player.Press(place);
    player.Wait(0.02);
    if (!tile->isPainted) throw Failure(button + " doesn't paint all of its tiles");
    --tiles;
  }
  if (isDown) player.Release();
  return tiles;
}

}  // namespace

void PaintPixels(Player& player, int tiles) {
  const BoardGenerator& board = *Scenes::Current().FindComponent<BoardGenerator>();
  while (tiles > 0 && !board.Data().IsFinished())
    tiles = PaintColor(player, board, board.Data().FirstOpenNumber(), tiles);
}

void PlayPixels(Player& player, const std::string& picture) {
  player.Wait(3);  // the row swings back
  player.ScrollTo(picture);
  player.Tap(picture);
  player.WaitForScene("Game", 20);
  player.Wait(3);
  PaintPixels(player);
  player.WaitForObject("Clear", 30);
  player.Wait(1);
  player.Tap("Back");
  player.WaitForScene("PixelDrawingMenu", 20);
}

void PlayAllPixels(Player& player) {
  for (const std::string& picture : App::PixelDrawing::PixelDrawingCardsConfig().pictures) {
    std::printf("%s\n", picture.c_str());
    std::fflush(stdout);
    PlayPixels(player, picture);
  }
}

}  // namespace Play
