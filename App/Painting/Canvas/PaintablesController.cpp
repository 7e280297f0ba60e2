#include "App/Painting/Canvas/PaintablesController.h"

namespace App::Painting {

void PaintablesController::ClearAll() {
  for (const auto& surface : paintables) {
    surface->Deactivate();
    surface->Clear();
  }
  for (const auto& surface : paintables) surface->SetEnabled(false);
}

}  // namespace App::Painting
