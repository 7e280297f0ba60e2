#pragma once
#include <functional>
#include <vector>

#include "App/Game/Touch/InputController.h"
#include "App/Game/Touch/SingleTouchInputController.h"
#include "Injection/Roles.h"

namespace App::Game {

using namespace Engine;

// Whether the child paints in this frame.
class IDrawingStateProvider {
 public:
  virtual ~IDrawingStateProvider() = default;
  virtual bool IsUserDrawing() const = 0;
  Event<Vec2> OnRelease;  // where on the screen the finger was lifted
};

// Modes add their own conditions; all of them must hold.
class DrawingConditions {
 public:
  using Condition = std::function<bool()>;
  void AddCondition(Condition condition) { conditions_.push_back(std::move(condition)); }

 protected:
  bool AreAllMet() const;
  void ClearConditions() { conditions_.clear(); }

 private:
  std::vector<Condition> conditions_;
};

// For canvases that are sprites in the plane.
class DrawingStateProvider2D : public Tracked,
                               public IDrawingStateProvider,
                               public DrawingConditions,
                               public IInitializable,
                               public ITickable,
                               public IDisposable {
 public:
  bool IsUserDrawing() const override { return input_.IsUserDrawing() && AreAllMet(); }

  void Initialize() override;
  void Tick() override { input_.Update(); }
  void Dispose() override;

 private:
  void HandleRelease();
  Game::InputController2D input_;
};

// For canvases that the camera's rays find.
class DrawingStateProvider3D : public Tracked,
                               public IDrawingStateProvider,
                               public DrawingConditions,
                               public IInitializable,
                               public ITickable,
                               public IDisposable {
 public:
  Event<> OnTap;

  bool IsUserDrawing() const override { return input_.IsDrawing() && AreAllMet(); }
  Vec2 MostRecentDrawingTouchPosition() const { return input_.MostRecentDrawingTouchPosition(); }

  void Initialize() override;
  void Tick() override { input_.Update(); }
  virtual void InvokeReleaseAction(Vec2 position) { OnRelease(position); }
  void Dispose() override;

 protected:
  Game::SingleTouchInputController input_;

 private:
  void HandleTap() { OnTap(); }
};

}  // namespace App::Game
