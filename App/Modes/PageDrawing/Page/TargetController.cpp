#include "App/Modes/PageDrawing/Page/TargetController.h"

#include <algorithm>

namespace App::PageDrawing {

TargetController::TargetController(const Pieces& steps, SpriteTapHandler& taps, Tools::ToolDataHolder& tools)
    : tools_(tools) {
  ForEachPiece(steps, [this](const Piece& piece) {
    auto* paint = piece.Fill && piece.Fill->View ? piece.Fill->View->Object().GetComponent<PaintableTexture>()
                                                 : nullptr;
    if (paint) targets_.push_back({piece.Fill, *paint});
  });
  DeactivateAllPaintables();
  taps.OnFingerDown.Add(*this, &TargetController::OnTouch);
}

void TargetController::DisablePainting() {
  isDisabled_ = true;
  DeactivateAllPaintables();
}

void TargetController::OnTouch(SceneObject& part) {
  const auto tapped = std::ranges::find_if(
      targets_, [&part](const Target& target) { return target.paint && &target.paint->Object() == &part; });
  if (isDisabled_ || tapped == targets_.end()) return;
  DeactivateAllPaintables();
  const bool rubs = tools_.HasCurrentTool() && tools_.CurrentToolType() == Tools::ToolType::Eraser;
  for (const Target& target : targets_)
    if (target.paint && (rubs || IsRelatedObject(*tapped->fill, *target.fill))) target.paint->group = Active;
}

void TargetController::DeactivateAllPaintables() {
  for (const Target& target : targets_)
    if (target.paint) target.paint->group = Inactive;
}

bool TargetController::IsRelatedObject(const Piece& tapped, const Piece& other) {
  const int own = tapped.DrawOrder, link = tapped.OrderOnLayer2, otherLink = other.OrderOnLayer2;
  return own == other.DrawOrder || own == otherLink ||
         (link >= 0 && (link == other.DrawOrder || link == otherLink));
}

}  // namespace App::PageDrawing
