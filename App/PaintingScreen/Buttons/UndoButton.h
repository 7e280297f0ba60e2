#pragma once
#include <vector>

#include "App/Game/StateProvider.h"
#include "App/PaintingScreen/Buttons/SlidingButton.h"

namespace App::PaintingScreen {

struct PositionByState {
  Game::State state = Game::State::MainMenu;
  Vec2 position;  // only its height counts
};

// Tells of clicks while there is something to undo, and not faster than a child means them.
class UndoButton : public LeftButton {
 public:
  Event<> onClick;
  float clickCooldown = 0.4f;
  std::vector<PositionByState> positionsByStates;

  Task<> ShowAsync(CancellationToken token);
  Task<> HideAsync(CancellationToken token);
  // The height for that stage, where it is hidden at once.
  void SetPositionByState(Game::State state);
  void SetButtonActive(bool state);

  void CustomAwake() override;
  void BecomePressable() override;

 protected:
  float Height() const override { return _currentVerticalPosition; }

 private:
  void HandleClick();

  float _currentVerticalPosition = 0;
  double _allowedFrom = 0;  // game time
  bool _canUndo = false;
};

// What games drive their undo button by.
class UndoButtonService : public Tracked {
 public:
  explicit UndoButtonService(UndoButton& undoButtonView) : _undoButtonView(undoButtonView) {}

  Task<> ShowAsync(CancellationToken token) { return _undoButtonView.ShowAsync(std::move(token)); }
  Task<> HideAsync(CancellationToken token) { return _undoButtonView.HideAsync(std::move(token)); }
  void SetActive(bool isActive) { _undoButtonView.SetButtonActive(isActive); }
  void HandleStateChange(Game::State state) { _undoButtonView.SetPositionByState(state); }

 private:
  UndoButton& _undoButtonView;
};

}  // namespace App::PaintingScreen
