#pragma once

namespace App::Scratch {

class IGameStage {
 public:
  virtual ~IGameStage() = default;
  virtual void OnEnter() = 0;
  virtual void OnExit() = 0;
  virtual void ClearProgress() = 0;
};

}  // namespace App::Scratch
