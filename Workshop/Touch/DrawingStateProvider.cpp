#include "Workshop/Touch/DrawingStateProvider.h"

#include <algorithm>

#include "Input/Input.h"

namespace Workshop {

bool DrawingStateProvider::IsUserDrawing() const {
  return IsFingerDrawing() &&
         std::ranges::all_of(_conditions, [](const Condition& holds) { return holds(); });
}

void DrawingStateProvider2D::HandleRelease() { onRelease(Input::Current().Mouse().position); }

void DrawingStateProvider3D::Initialize() {
  _input.onRelease.Add(*this, &DrawingStateProvider3D::InvokeReleaseAction);
  _input.onTap.Add(*this, &DrawingStateProvider3D::HandleTap);
}

}  // namespace Workshop
