#include "Workshop/Brushes/DebugPencil.h"

#include "Workshop/Compute/ComputeBrushes.h"

namespace Workshop {

using namespace App::Tools;

void DebugPencil::OnCreated() {
  toggle->changed.Add(*this, &DebugPencil::Swap);
  Swap(toggle->IsOn());
}

// The switcher takes the last tool of a kind, so this one hides the scene's own.
void DebugPencil::Swap(bool isByShader) {
  if (pencil_) pencil_->Destroy();
  const BrushSet brushes = isByShader ? MakeComputeBrushes() : MakeDefaultBrushes();
  const auto pencil = std::ranges::find(brushes.tools, NameOf(ToolType::Pencil), &BrushSet::Template::name);
  pencil_ = switcher->Object().AddChild("DebugPencil", pencil->build);
  if (tools_->HasCurrentTool()) tools_->SetCurrentTool(tools_->CurrentToolType());
}

}  // namespace Workshop
