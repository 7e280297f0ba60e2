#include "App/Tools/Shelf/InstrumentButton.h"

#include "Async/Waits.h"

namespace App::Tools {

void InstrumentButton::ChangeInstrument(const DippedTool& tool) {
  buttonImage->SetColor(releasedColor);
  if (!_picture || _shownTool != tool.type) {
    if (_picture) _picture->Object().Destroy();
    _shownTool = tool.type;
    Object().AddChild("Tool", [&](SceneObject& object) {
      _picture = object.AddComponent<ToolView>();
      _picture->toolButton = buttonImage->Object().Get<UI::Button>();
      AddToolPicture(object, _shownTool, 128, *_picture);
    });
  }
  _picture->SetColorData(tool);
}

void InstrumentButton::OnPointerDown(PointerEvent&) {
  buttonImage->SetColor(pressedColor);
  _analyticsSender->SendButtonEvent("btn_tool");
}

void InstrumentButton::OnPointerUp(PointerEvent&) {
  buttonImage->SetColor(releasedColor);
  if (!canInteract || !canHandleClick || _isPausing) return;
  onClick();
  IgnoreClicks().Forget();
}

Task<> InstrumentButton::IgnoreClicks() {
  _isPausing = true;
  co_await Delay(ClickPause, Lifetime());
  _isPausing = false;
}

}  // namespace App::Tools
