#include "App/PaintingScreen/GameView.h"

#include "App/BackButton/IgnoresLeftoverTaps.h"

namespace App::PaintingScreen {

void AddWayBack(UI::Canvas& screen, GameView& view) {
  constexpr int AboveTheScreen = 10;
  view.backButton = AddSideButton<BackButton>(screen, "Back", "UI/ButtonBack", 380);
  view.backButton->Object().AddComponent<App::BackButton::IgnoresLeftoverTaps>();
  view.popupCanvas = UI::AddCanvas(*screen.Object().Parent(), "Popups", AboveTheScreen);
}

}  // namespace App::PaintingScreen
