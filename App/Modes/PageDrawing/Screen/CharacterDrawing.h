#pragma once
#include "App/Game/DrawingSceneDisposeEventProvider.h"
#include "App/Tools/ToolType.h"
#include "Async/Task.h"
#include "Core/Event.h"

namespace App::PageDrawing {

// What the drawing screen asks of the mode whose screen it is.
class ICharacterDrawing {
 public:
  virtual ~ICharacterDrawing() = default;
  virtual bool IsNeedExitPopupShow() const = 0;  // leaving is asked about: the picture isn't finished
  virtual Tools::PackType CurrentPackType() const = 0;
  virtual Engine::Task<> WriteResultAsync() = 0;  // saves the picture's progress
  virtual void ResetSpine() = 0;
  virtual void OnActionReset() = 0;  // forgets the saved picture and goes back to its first stage
  virtual void Reinitialize() = 0;   // begins it anew, in place
};

// The pictures that are offered when one is finished.
class IRecommendations : public Game::IUnloadContentBlocker {
 public:
  Engine::Event<> OnLoadNextCard;  // one of them starts opening
};

}  // namespace App::PageDrawing
