#include "Workshop/Buttons/Placement.h"

#include <algorithm>

#include "Async/Waits.h"
#include "Graphics/Screen.h"

namespace Workshop {

void ButtonPositions::OnStart() {
  const Vec2 screen = Screen::Current().Size();
  const float ratio = std::max(screen.x, screen.y) / std::min(screen.x, screen.y);
  UI::RectOf(Object()).At(ratio <= 1.61f ? posIPad : ratio > 2 ? posLongPhone : posPhone);
}

Vec2 SideBlockersPositionSetter::targetButtonPosition() const {
  const float offset = App::Tools::ButtonPrefs::GetPositionOffsetX();
  return {positionSign ? offset : -offset, rectTransform->AnchoredPosition().y};
}

Task<> SideBlockersPositionSetter::PlaceAsync(CancellationToken token) {
  for (int frame = 0; frame < 2; ++frame) co_await Engine::At(Phase::EndOfFrame, token);
  rectTransform->At(targetButtonPosition());
}

}  // namespace Workshop
