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

  void Inject(Analytics::AnalyticsSender& analyticsSender) { analyticsSender_ = &analyticsSender; }

  void SetInteractable(bool isInteractable) { canInteract = isInteractable; }
  void ChangeInstrument(const ToolDataset& tool);

  void OnPointerDown(PointerEvent&) override;
  void OnPointerUp(PointerEvent&) override;

 private:
  static constexpr double ClickPause = 0.2;
  Task<> IgnoreClicks();

  Analytics::AnalyticsSender* analyticsSender_ = nullptr;
  Ref<ToolView> picture_;
  ToolType shownTool_ = ToolType::DrawMarker;
  bool isPausing_ = false;
};

}  // namespace App::Tools
