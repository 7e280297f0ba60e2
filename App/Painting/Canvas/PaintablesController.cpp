#include "App/Painting/Canvas/PaintablesController.h"

namespace App::Painting {

void PaintablesController::ClearAll() {
  for (const auto& surface : Paintables) {
    surface->Deactivate();
    surface->Clear();
  }
  for (const auto& surface : Paintables) surface->SetEnabled(false);
}

}  // namespace App::Painting
