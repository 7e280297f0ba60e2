#include "App/Modes/ColorByNumber/Game/ColorByNumberGameView.h"

namespace App::ColorByNumber {

void ColorByNumberGameView::OnCreated() {
  GameView::OnCreated();
  restartButton->Object().Get<UI::Button>().OnClick(*this, &ColorByNumberGameView::HandleReplayClick);
}

}  // namespace App::ColorByNumber
