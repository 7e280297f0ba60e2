/*
 * Decides through paint groups which parts of the character take paint. The constructor gathers
 * the fills that already have a PaintableTexture, so the pieces must be prepared for filling
 * before it runs. A touch then makes the related targets Active and the others Inactive, and
 * _isOnPart keeps FollowFinger from choosing again until the finger is lifted.
 */
#include "App/Modes/Characters/Page/TouchedPartSelector.h"

#include <algorithm>

#include "Graphics/Camera.h"
#include "Physics/Physics.h"

namespace App::Characters {

TouchedPartSelector::TouchedPartSelector(const Pieces& steps, SpriteTapHandler& taps,
                                         Game::SingleTouchInputController& input,
                                         Tools::ToolDataHolder& tools)
    : _input(input), _tools(tools) {
  ForEachPiece(steps, [this](const Piece& piece) {
    auto* paint = piece.fill && piece.fill->view ? piece.fill->view->Object().GetComponent<PaintableTexture>()
                                                 : nullptr;
    if (paint) _targets.push_back({piece.fill, *paint});
  });
  DeactivateAllPaintables();
  taps.onFingerDown.Add(*this, &TouchedPartSelector::OnTouch);
  input.onRelease.Add(*this, &TouchedPartSelector::HandleRelease);
}

void TouchedPartSelector::DisablePainting() {
  _isDisabled = true;
  // EnablePainting only clears the flag: the groups stay Inactive until a part is touched again.
  DeactivateAllPaintables();
}

void TouchedPartSelector::FollowFinger() {
  const Camera* camera = Camera::Main();
  if (_isDisabled || _isOnPart || !camera || !_input.IsDrawing()) return;
  const Vec2 place = camera->ToWorld(_input.MostRecentDrawingTouchPosition());
  if (const Collider* part = Physics::Current().SeenAt(place)) OnTouch(part->Object());
}

void TouchedPartSelector::OnTouch(SceneObject& part) {
  const auto tapped = std::ranges::find_if(
      _targets, [&part](const Target& target) { return target.paint && &target.paint->Object() == &part; });
  if (_isDisabled || tapped == _targets.end()) return;
  _isOnPart = true;
  DeactivateAllPaintables();
  const bool rubs = _tools.HasCurrentTool() && _tools.CurrentToolType() == Tools::ToolType::Eraser;
  for (const Target& target : _targets)
    if (target.paint && (rubs || IsRelatedObject(*tapped->fill, *target.fill))) target.paint->group = Active;
}

void TouchedPartSelector::DeactivateAllPaintables() {
  for (const Target& target : _targets)
    if (target.paint) target.paint->group = Inactive;
}

bool TouchedPartSelector::IsRelatedObject(const Piece& tapped, const Piece& other) {
  // A tapped part with drawOrder 5 and coloredWith 3 goes with the parts 5 and 3 and with those
  // linked to either; links are not followed further. Without the test for link >= 0, two parts
  // that both have -1 would count as related.
  const int own = tapped.drawOrder, link = tapped.coloredWith, otherLink = other.coloredWith;
  return own == other.drawOrder || own == otherLink ||
         (link >= 0 && (link == other.drawOrder || link == otherLink));
}

}  // namespace App::Characters
