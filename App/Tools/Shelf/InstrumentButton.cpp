#include "App/Tools/Shelf/InstrumentButton.h"

#include "Async/Waits.h"

namespace App::Tools {

void InstrumentButton::ChangeInstrument(const ToolDataset& tool) {
  ButtonImage->SetColor(releasedColor);
  if (!picture_ || shownTool_ != tool.CurrentToolType) {
    if (picture_) picture_->Object().Destroy();
    shownTool_ = tool.CurrentToolType;
    Object().AddChild("Tool", [&](SceneObject& object) {
      picture_ = object.AddComponent<ToolView>();
      picture_->ToolButton = ButtonImage->Object().Get<UI::Button>();
      AddToolPicture(object, shownTool_, 128, *picture_);
    });
  }
  picture_->SetColorData(tool);
}

void InstrumentButton::OnPointerDown(PointerEvent&) {
  ButtonImage->SetColor(pressedColor);
  analyticsSender_->SendButtonEvent("btn_tool");
}

void InstrumentButton::OnPointerUp(PointerEvent&) {
  ButtonImage->SetColor(releasedColor);
  if (!canInteract || !canHandleClick || isPausing_) return;
  OnClick();
  IgnoreClicks().Forget();
}

Task<> InstrumentButton::IgnoreClicks() {
  isPausing_ = true;
  co_await Delay(ClickPause, Lifetime());
  isPausing_ = false;
}

}  // namespace App::Tools
