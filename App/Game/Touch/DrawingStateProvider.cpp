#include "App/Game/Touch/DrawingStateProvider.h"

#include <algorithm>

#include "Input/Input.h"

namespace App::Game {

bool DrawingConditions::AreAllMet() const {
  return std::ranges::all_of(conditions_, [](const Condition& condition) { return condition(); });
}

void DrawingStateProvider2D::Initialize() {
  input_.OnRelease.Add(*this, &DrawingStateProvider2D::HandleRelease);
}

void DrawingStateProvider2D::HandleRelease() { OnRelease(Input::Current().Mouse().position); }

void DrawingStateProvider2D::Dispose() {
  input_.OnRelease.Remove(*this, &DrawingStateProvider2D::HandleRelease);
  ClearConditions();
}

void DrawingStateProvider3D::Initialize() {
  input_.Initialize();
  input_.OnRelease.Add(*this, &DrawingStateProvider3D::InvokeReleaseAction);
  input_.OnTap.Add(*this, &DrawingStateProvider3D::HandleTap);
}

void DrawingStateProvider3D::Dispose() {
  input_.OnRelease.Remove(*this, &DrawingStateProvider3D::InvokeReleaseAction);
  input_.OnTap.Remove(*this, &DrawingStateProvider3D::HandleTap);
  ClearConditions();
}

}  // namespace App::Game
