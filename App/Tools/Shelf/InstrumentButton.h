#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Tools/Shelf/ToolView.h"

namespace App::Tools {

// The shelf's button that opens the tools. It shows the one in hand.
class InstrumentButton : public Component, public IPointerDownHandler, public IPointerUpHandler {
 public:
  Event<> OnClick;
  bool canInteract = true, canHandleClick = true;

  Required<UI::Image> ButtonImage{*this, "ButtonImage"};
  Color releasedColor = Color::Hex(0xFFF8EC), pressedColor = Color::Hex(0xFFE08A);

  void SetInteractable(bool isInteractable) { canInteract = isInteractable; }
  void ChangeInstrument(const ToolDataset& tool);

  void OnPointerDown(PointerEvent&) override;
  void OnPointerUp(PointerEvent&) override;

 private:
  static constexpr double ClickPause = 0.2;
  Task<> IgnoreClicks();

  Needs<Analytics::AnalyticsSender> analyticsSender_{*this};
  Ref<ToolView> picture_;
  ToolType shownTool_ = ToolType::DrawMarker;
  bool isPausing_ = false;
};

}  // namespace App::Tools
