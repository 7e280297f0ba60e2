#pragma once
#include "App/Modes/PageDrawing/Page/Piece.h"
#include "App/Tools/ToolDataHolder.h"
#include "Input/Handlers.h"
#include "Painting/PaintableTexture.h"

namespace App::PageDrawing {

// On the character: tells which of its parts a finger touches, and where it is lifted.
class SpriteTapHandler : public Component, public IPointerDownHandler, public IPointerUpHandler {
 public:
  Event<SceneObject&> OnFingerDown;
  Event<Vec2> OnFingerUp;  // on the screen

  void OnPointerDown(PointerEvent& event) override {
    if (SceneObject* part = event.CurrentObject()) OnFingerDown(*part);
  }
  void OnPointerUp(PointerEvent& event) override { OnFingerUp(event.position); }
};

// While the character is coloured: only the part that a finger comes down on takes its paint, together with
// those that belong to it. The eraser works everywhere.
class TargetController : public Tracked {
 public:
  TargetController(const Pieces& steps, SpriteTapHandler& taps, Tools::ToolDataHolder& tools);

  void EnablePainting() { isDisabled_ = false; }
  void DisablePainting();

 private:
  struct Target {
    std::shared_ptr<Piece> fill;
    Ref<PaintableTexture> paint;
  };
  enum PaintableGroup { Active = 0, Inactive = 10 };

  void OnTouch(SceneObject& part);
  void DeactivateAllPaintables();
  static bool IsRelatedObject(const Piece& tapped, const Piece& other);

  Tools::ToolDataHolder& tools_;
  std::vector<Target> targets_;
  bool isDisabled_ = false;
};

}  // namespace App::PageDrawing
