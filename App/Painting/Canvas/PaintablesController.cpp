#include "App/Painting/Canvas/PaintablesController.h"

#include "App/SingleTouch/RecentTouchOnlyInput.h"

namespace App::Painting {

void PaintablesController::OnStart() {
  const Engine::EventSystem* events = Engine::EventSystem::Current();
  auto* input = events ? events->Object().GetComponent<SingleTouch::RecentTouchWithExceptions>() : nullptr;
  if (!input) return;
  std::vector<Engine::Ref<Engine::Collider>> pages;
  for (const auto& surface : Paintables) pages.push_back(surface->Object().GetComponent<Engine::Collider>());
  input->UpdateExceptionList(std::move(pages));
}

void PaintablesController::ClearAll() {
  for (const auto& surface : Paintables) {
    surface->Deactivate();
    surface->Clear();
  }
  for (const auto& surface : Paintables) surface->SetEnabled(false);
}

}  // namespace App::Painting
