/*
 * Decides which fills of the character take paint while a finger is down. The constructor collects
 * the paintable fills and turns them all off; a touch then turns on the touched part with its
 * relations, or everything for the eraser. FollowFinger does the same for a finger that slides
 * onto a part.
 */
#include "App/Modes/PageDrawing/Page/TargetController.h"

#include <algorithm>

#include "Graphics/Camera.h"
#include "Physics/Physics.h"

namespace App::PageDrawing {

TargetController::TargetController(const Pieces& steps, SpriteTapHandler& taps,
                                   Game::ISingleTouchInputController& input, Tools::ToolDataHolder& tools)
    : input_(input), tools_(tools) {
  ForEachPiece(steps, [this](const Piece& piece) {
    // Fills without a paintable view are left out for good, so they have to be prepared before
    // this is built.
    auto* paint = piece.Fill && piece.Fill->View ? piece.Fill->View->Object().GetComponent<PaintableTexture>()
                                                 : nullptr;
    if (paint) targets_.push_back({piece.Fill, *paint});
  });
  DeactivateAllPaintables();
  taps.OnFingerDown.Add(*this, &TargetController::OnTouch);
  input.OnRelease.Add(*this, &TargetController::HandleRelease);
}

void TargetController::DisablePainting() {
  isDisabled_ = true;
  DeactivateAllPaintables();
}

// For a finger that came down beside the character: the first part it reaches counts as touched.
// Once on a part, sliding over another changes nothing.
void TargetController::FollowFinger() {
  const Camera* camera = Camera::Main();
  if (isDisabled_ || isOnPart_ || !camera || !input_.IsDrawing()) return;
  const Vec2 place = camera->ToWorld(input_.MostRecentDrawingTouchPosition());
  if (const Collider* part = Physics::Current().SeenAt(place)) OnTouch(part->Object());
}

// A touch on anything that isn't a target leaves the groups as they are.
void TargetController::OnTouch(SceneObject& part) {
  const auto tapped = std::ranges::find_if(
      targets_, [&part](const Target& target) { return target.paint && &target.paint->Object() == &part; });
  if (isDisabled_ || tapped == targets_.end()) return;
  isOnPart_ = true;
  DeactivateAllPaintables();
  const bool rubs = tools_.HasCurrentTool() && tools_.CurrentToolType() == Tools::ToolType::Eraser;
  for (const Target& target : targets_)
    if (target.paint && (rubs || IsRelatedObject(*tapped->fill, *target.fill))) target.paint->group = Active;
}

void TargetController::DeactivateAllPaintables() {
  for (const Target& target : targets_)
    if (target.paint) target.paint->group = Inactive;
}

// Related when any order of one equals any of the other. A part with order 3 and link 5 goes with
// all that have 3 or 5 in either field. A negative link means none, so two parts with -1 aren't
// related by it.
bool TargetController::IsRelatedObject(const Piece& tapped, const Piece& other) {
  const int own = tapped.DrawOrder, link = tapped.OrderOnLayer2, otherLink = other.OrderOnLayer2;
  return own == other.DrawOrder || own == otherLink ||
         (link >= 0 && (link == other.DrawOrder || link == otherLink));
}

}  // namespace App::PageDrawing
