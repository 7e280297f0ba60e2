#pragma once
#include "App/Game/Touch/SingleTouchInputController.h"
#include "App/Modes/Characters/Page/Piece.h"
#include "App/Tools/ToolDataHolder.h"
#include "Input/Handlers.h"
#include "Painting/PaintableTexture.h"

namespace App::Characters {

// On the character: tells which of its parts a finger touches, and where it is lifted.
class SpriteTapHandler : public Component, public IPointerDownHandler, public IPointerUpHandler {
 public:
  Event<SceneObject&> onFingerDown;
  Event<Vec2> onFingerUp;  // on the screen

  void OnPointerDown(PointerEvent& event) override {
    if (SceneObject* part = event.CurrentObject()) onFingerDown(*part);
  }
  void OnPointerUp(PointerEvent& event) override { onFingerUp(event.position); }
  void SimulateOnPointerDown(SceneObject& part) { onFingerDown(part); }  // for testers
};

// While the character is coloured: only the part that a finger comes down on takes its paint, together with
// those that belong to it. The eraser works everywhere. A finger that comes down beside the character paints
// the first part that it gets to.
class TouchedPartSelector : public Tracked {
 public:
  TouchedPartSelector(const Pieces& steps, SpriteTapHandler& taps, Game::SingleTouchInputController& input,
                      Tools::ToolDataHolder& tools);

  void EnablePainting() { _isDisabled = false; }
  void DisablePainting();
  void FollowFinger();  // each frame

 private:
  struct Target {
    std::shared_ptr<Piece> fill;
    Ref<PaintableTexture> paint;
  };
  enum PaintableGroup { Active = 0, Inactive = 10 };

  void OnTouch(SceneObject& part);
  void HandleRelease(Vec2) { _isOnPart = false; }
  void DeactivateAllPaintables();
  static bool IsRelatedObject(const Piece& tapped, const Piece& other);

  Game::SingleTouchInputController& _input;
  Tools::ToolDataHolder& _tools;
  std::vector<Target> _targets;
  bool _isDisabled = false;
  bool _isOnPart = false;  // the stroke that is being drawn
};

}  // namespace App::Characters
