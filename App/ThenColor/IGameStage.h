#pragma once
#include "Core/Event.h"

namespace App::ThenColor {

using namespace Engine;

class IGameStage {
 public:
  virtual ~IGameStage() = default;
  virtual void OnEnter() = 0;
  virtual void OnExit() = 0;
  virtual void ClearProgress() = 0;
};

// What a mode does with a picture before it is coloured.
class FirstStage : public IGameStage {
 public:
  Event<> onCompleted;

  // The child begins to see the stage: the loading screen is gone, or the old picture has turned away.
  virtual void OnUncovered() {}
};

}  // namespace App::ThenColor
