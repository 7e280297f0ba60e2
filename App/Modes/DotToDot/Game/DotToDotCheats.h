#pragma once
#include "App/Modes/DotToDot/Game/Touch/DotToDotLineDragController.h"

namespace App::DotToDot {

// Short cuts for those who try out pictures. The child's app has nothing that asks for them.
struct DotToDotCheatInputProvider {
  Event<> OnConnectAllRequested, OnConnectOneRequested, OnWinAnimationRequested;
};

// Makes lines as if their second dot were touched.
class DotToDotCheatController : public Tracked, public IInitializable, public ITickable {
 public:
  DotToDotCheatController(DotToDotCheatInputProvider& input, DotToDotLineDragController& dragController)
      : _cheatInputProvider(input), _dragController(dragController) {}

  void Initialize() override {
    _cheatInputProvider.OnConnectOneRequested.Add(_dragController, &DotToDotLineDragController::CompleteLine);
    _cheatInputProvider.OnConnectAllRequested.Add(*this, &DotToDotCheatController::ConnectAll);
  }
  // A line a frame, until there is none.
  void Tick() override {
    if (!_isAutoCompleting) return;
    _isAutoCompleting = _dragController.HasActiveLine();
    _dragController.CompleteLine();
  }

 private:
  void ConnectAll() { _isAutoCompleting = true; }

  DotToDotCheatInputProvider& _cheatInputProvider;
  DotToDotLineDragController& _dragController;
  bool _isAutoCompleting = false;
};

}  // namespace App::DotToDot
