#include "Workshop/Buttons/Placement.h"

#include <algorithm>

#include "Async/Waits.h"
#include "Graphics/Screen.h"

namespace Workshop {

void ButtonPositions::OnStart() {
  const Vec2 screen = Screen::Current().Size();
  const float ratio = std::max(screen.x, screen.y) / std::min(screen.x, screen.y);
  UI::RectOf(Object()).At(ratio <= 1.61f ? _posIPad : ratio > 2 ? _posLongPhone : _posPhone);
}

Vec2 SideBlockersPositionSetter::targetButtonPosition() const {
  const float offset = App::Layout::ButtonPrefs::GetPositionOffsetX();
  return {_positionSign ? offset : -offset, _rectTransform->AnchoredPosition().y};
}

Task<> SideBlockersPositionSetter::PlaceAsync(CancellationToken token) {
  for (int frame = 0; frame < 2; ++frame) co_await Engine::At(Phase::EndOfFrame, token);
  _rectTransform->At(targetButtonPosition());
}

}  // namespace Workshop
