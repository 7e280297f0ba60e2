#include "App/Modes/ColorByNumber/Game/ColorByNumberGameView.h"

namespace App::ColorByNumber {

void ColorByNumberGameView::OnCreated() {
  GameView::OnCreated();
  _restartButton->Object().Get<UI::Button>().OnClick(*this, &ColorByNumberGameView::HandleReplayClick);
}

}  // namespace App::ColorByNumber
