#include "App/PaintingScreen/GameView.h"

namespace App::PaintingScreen {

void AddWayBack(UI::Canvas& screen, GameView& view) {
  constexpr int AboveTheScreen = 10;
  view._backButton = AddSideButton<BackButton>(screen, "Back", "UI/ButtonBack", 380);
  view.popupCanvas = UI::AddCanvas(*screen.Object().Parent(), "Popups", AboveTheScreen);
}

}  // namespace App::PaintingScreen
