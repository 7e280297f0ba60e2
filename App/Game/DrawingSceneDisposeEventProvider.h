#pragma once
#include "App/Game/DisposeObserver.h"
#include "Injection/Scope.h"

namespace App::Game {

class IUnloadContentBlocker {
 public:
  virtual ~IUnloadContentBlocker() = default;
  virtual bool IsUnloadContentBlocked() const = 0;  // another picture comes in place of this one
};

// Tells those who hold content of a picture that its scene has ended.
class DrawingSceneDisposeEventProvider : public Engine::IInitializable, public Engine::IDisposable {
 public:
  DrawingSceneDisposeEventProvider(Engine::All<IDrawingSceneDisposeObserver> observers,
                                   const IUnloadContentBlocker& blocker)
      : _sceneDisposeObservers(std::move(observers)), _unloadBlockable(blocker) {}

  void Initialize() override {}  // made with the scene, so that it is there at its end
  void Dispose() override {
    if (_unloadBlockable.IsUnloadContentBlocked()) return;
    for (IDrawingSceneDisposeObserver* observer : _sceneDisposeObservers) observer->HandleDispose();
  }

 private:
  Engine::All<IDrawingSceneDisposeObserver> _sceneDisposeObservers;
  const IUnloadContentBlocker& _unloadBlockable;
};

}  // namespace App::Game
