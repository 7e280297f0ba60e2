#pragma once
#include <vector>

#include "App/Game/GameStateService.h"
#include "App/PaintingScreen/Buttons/ButtonAnimation.h"
#include "App/Sounds/CommonSounds.h"
#include "Toolkit/Variables/Variables.h"

namespace App::PageDrawing {

using namespace Engine;

// A bin that is pulled up along a track while white covers the picture. Let go near the top it clears the
// picture and leads to the stage before; let go earlier it slides back.
class ClearButton : public PaintingScreen::LeftButton,
                    public IPointerDownHandler,
                    public IDragHandler,
                    public IPointerUpHandler {
 public:
  static constexpr float TrackTop = 0.51f * 1080, ClearThreshold = 500;
  static constexpr float ReturnSpeed = 500;  // units a second

  Event<> ClearPressed;
  Event<> _onActiveClickResponse, _onNonActiveClickResponse;

  Required<UI::Image> ClearRectTransform{*this, "ClearRectTransform"};                  // the bin
  Required<UI::CanvasGroup> ClearTraceRectTransform{*this, "ClearTraceRectTransform"};  // its track
  Required<UI::Image> whiteLayer{*this, "whiteLayer"};
  std::vector<Ref<UI::Image>> _arrowsRectTransform;
  std::shared_ptr<Toolkit::BoolVariable> _isAllowedToActivate;

  void TurnOn();
  void TurnOff();
  void OnClickHandler();
  void SetActionReset(std::function<void()> action) { _actionReset = std::move(action); }

  void OnStart() override;
  void OnPointerDown(PointerEvent& event) override;
  void OnDrag(PointerEvent& event) override;
  void OnPointerUp(PointerEvent& event) override;

 private:
  void RefreshArrows();
  void HideArrows();
  void RiseAndClear();
  void Return();
  void Rest();
  Task<> ClearAsync(CancellationToken token);

  Needs<Game::GameStateService> _gameStateService{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  std::function<void()> _actionReset;
  Vec2 deltaPosition;  // where the drag began, pixels
  Vec2 initClearButtonPosition;
  bool isDragging_ = false;
  bool _isActive = true;
};

}  // namespace App::PageDrawing
