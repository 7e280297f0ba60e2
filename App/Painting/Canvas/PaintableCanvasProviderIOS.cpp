#include "App/Painting/Canvas/PaintableCanvasProviderIOS.h"

#include "Device/Device.h"

namespace App::Painting {
namespace {

constexpr int WeakMemoryMegabytes = 1024;
constexpr int SmallSurface = 512;
constexpr int FewSteps = 3;

}  // namespace

void PaintableCanvasProviderIOS::Initialize() {
  controller_ = Object().AddChild("Canvas", paintablesTemplate).Get<PaintablesController>();
  if (Engine::Device::Current().facts.memoryMegabytes >= WeakMemoryMegabytes) return;
  for (const auto& surface : Paintables()) {
    surface->SetSize(SmallSurface, SmallSurface);
    surface->undoLimit = FewSteps;
  }
}

void PaintableCanvasProviderIOS::Dispose() {
  if (controller_) controller_->ClearAll();
}

}  // namespace App::Painting
