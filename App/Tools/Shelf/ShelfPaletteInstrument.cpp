#include "App/Tools/Shelf/ShelfPaletteInstrument.h"

#include <algorithm>

#include "App/Tools/ButtonPrefs.h"
#include "App/Tools/Shelf/PaintShelf.h"

namespace App::Tools {

void ShelfPaletteInstrument::CreateInstruments() {
  for (const auto& [type, view] : _toolsByTypes) view->Object().Destroy();
  _toolsByTypes.clear();
  const ToolShelfConfiguration& preset = Preset();
  auto& box = UI::RectOf(Object());
  box.Pivot({1, preset.pivotY}).Size({box.Size().x, preset.panelHeight});
  box.At({box.AnchoredPosition().x, preset.positionY});
  for (const ToolType type : preset.usedInstruments)
    if (_gameTools->Has(type)) CreateInstrument(type);
}

// The board never reaches under the buttons at the other side of the screen.
float ShelfPaletteInstrument::ToolWidth() const {
  constexpr float Usual = 156, Ends = 100;
  using namespace Toolkit::ScreenUtils;
  const float room = ScreenSizeUI().x - DistanceFromEdge() - Tools::ButtonPrefs::GetWidth() - Ends;
  return std::min(FingerSizeUI(Usual), room / float(Preset().usedInstruments.size()));
}

void ShelfPaletteInstrument::FitScreen() {
  ShelfPalette::FitScreen();
  for (const auto& [type, view] : _toolsByTypes) view->Width(ToolWidth());
}

void ShelfPaletteInstrument::CreateInstrument(ToolType type) {
  ToolView& view = AddToolView(*instrumentsContainer, type);
  if (!_toolsByTypes.emplace(type, view).second)
    throw Failure("the tool " + NameOf(type) + " is on the shelf twice");
  view.SetupButtonListener();
  ShowColor(type, view);
  view.Width(ToolWidth());
  view.selected.Add(Delegate<>(*this, [this, type] { HandleToolSelected(type); }));
}

void ShelfPaletteInstrument::HandleToolSelected(ToolType type) {
  shelf->PlayToolTap();
  UpdateInstrument(type);
}

void ShelfPaletteInstrument::UpdateInstrument(ToolType type) {
  HideAsync(Lifetime()).Forget();
  UpdateSelected(type);
  _tools->SetCurrentTool(type);
  shelf->HandleInstrumentSelected();
  _analytics->OnUserChangedTool(type);
}

void ShelfPaletteInstrument::UpdateSelected(ToolType type) {
  for (const auto& [other, view] : _toolsByTypes) view->SetSelected(other == type);
}

void ShelfPaletteInstrument::UpdateInstrumentsImage() {
  for (const auto& [type, view] : _toolsByTypes) ShowColor(type, *view);
}

// Glitter has a colour once its pictures are loaded; all are shown again then.
void ShelfPaletteInstrument::ShowColor(ToolType type, ToolView& view) {
  if (IsShine(type) && !_tools->ShinesPrepared()) return;
  if (const auto tool = _tools->GetToolData(type)) view.SetColorData(*tool);
}

}  // namespace App::Tools
