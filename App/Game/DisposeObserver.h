#pragma once

namespace App::Game {

// Hears when something of kind T ends, to free what was only needed for it.
template <class T>
class IDisposeObserver {
 public:
  virtual ~IDisposeObserver() = default;
  virtual void HandleDispose() = 0;
};

class DrawingSceneDisposeEventProvider;
using IDrawingSceneDisposeObserver = IDisposeObserver<DrawingSceneDisposeEventProvider>;

}  // namespace App::Game
