#include "App/ForParents/Layout/Adjuster.h"

#include "Async/Waits.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/DeviceKind.h"

namespace App::ForParents {

using namespace Engine;

bool Adjuster::IsTablet() { return Toolkit::DeviceKindFor::ParentsArea() == Toolkit::DeviceKind::Tablet; }
bool Adjuster::IsHorizontal() { return Screen::Current().Width() >= Screen::Current().Height(); }

void Adjuster::OnCreated() {
  UI::RectOf(Object()).resized.Add(*this, [this] { Adjust().Forget(); });
}

Task<> Adjuster::Adjust() {
  if (!IsActive() || std::exchange(_isWaiting, true)) co_return;
  co_await At(Phase::Layout, Lifetime());
  _isWaiting = false;
  if (!IsActive()) co_return;
  UpdateLayout();
  UI::ForceLayout();
}

}  // namespace App::ForParents
