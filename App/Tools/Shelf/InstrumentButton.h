#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Tools/Shelf/ToolView.h"

namespace App::Tools {

// The shelf's button that opens the tools. It shows the one in hand.
class InstrumentButton : public Component, public IPointerDownHandler, public IPointerUpHandler {
 public:
  Event<> onClick;
  bool canInteract = true, canHandleClick = true;

  Required<UI::Image> buttonImage{*this, "buttonImage"};
  Color releasedColor = Color::Hex(0xFFF8EC), pressedColor = Color::Hex(0xFFE08A);

  void SetInteractable(bool isInteractable) { canInteract = isInteractable; }
  void ChangeInstrument(const DippedTool& tool);

  void OnPointerDown(PointerEvent&) override;
  void OnPointerUp(PointerEvent&) override;

 private:
  static constexpr double ClickPause = 0.2;
  Task<> IgnoreClicks();

  Needs<Analytics::AnalyticsSender> _analyticsSender{*this};
  Ref<ToolView> _picture;
  ToolType _shownTool = ToolType::DrawMarker;
  bool _isPausing = false;
};

}  // namespace App::Tools
