#include "App/Game/Touch/DrawingStateProvider.h"

#include <algorithm>

#include "Input/Input.h"

namespace App::Game {

bool DrawingStateProvider::IsUserDrawing() const {
  return IsFingerDrawing() &&
         std::ranges::all_of(conditions_, [](const Condition& holds) { return holds(); });
}

void DrawingStateProvider2D::HandleRelease() { OnRelease(Input::Current().Mouse().position); }

void DrawingStateProvider3D::Initialize() {
  input_.Initialize();
  input_.OnRelease.Add(*this, &DrawingStateProvider3D::InvokeReleaseAction);
  input_.OnTap.Add(*this, &DrawingStateProvider3D::HandleTap);
}

}  // namespace App::Game
