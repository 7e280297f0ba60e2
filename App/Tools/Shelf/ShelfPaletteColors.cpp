#include "App/Tools/Shelf/ShelfPaletteColors.h"

#include <algorithm>

#include "App/Tools/Shelf/ToolsShelf.h"

namespace App::Tools {
namespace {

// Six, five or four columns, whichever first fills two rows or more without a gap; else six at most.
int ColumnsFor(int count) {
  for (const int columns : {6, 5, 4})
    if (count % columns == 0 && count >= columns * 2) return columns;
  return std::min(count, 6);
}

}  // namespace

void ShelfPaletteColors::Initialize() {
  for (const Item& item : _createdPalettes) item.view->Object().Destroy();
  _createdPalettes.clear();
  AddMissingItems(std::size_t(_tools->GetCurrentColorsCount()));
}

void ShelfPaletteColors::AddMissingItems(std::size_t count) {
  while (_createdPalettes.size() < count)
    _createdPalettes.push_back({AddColorPaletteView(
        *colorsContainer, "Color" + std::to_string(_createdPalettes.size() + 1), itemSize)});
}

void ShelfPaletteColors::Setup(ToolsShelf& shelf) {
  _shelf = shelf;
  UpdateColorsParam();
}

void ShelfPaletteColors::UpdateColorsParam() {
  const auto palette = _tools->GetCurrentPaletteCollection();
  AddMissingItems(palette.size());
  for (std::size_t i = 0; i < _createdPalettes.size(); ++i) {
    Item& item = _createdPalettes[i];
    const bool isUsed = i < palette.size();
    item.view->Object().SetActive(isUsed);
    if (isUsed) SetupItem(item, palette[i]);
  }
  const int count = int(palette.size()), columns = ColumnsFor(count);
  colorsContainer->Columns(columns);
  if (count > 0) StandBesideButton(std::ceil(float(count) / float(columns)) * itemSize + 2 * Padding);
}

void ShelfPaletteColors::SetupItem(Item& item, const DippedTool& tool) {
  item.colorId = tool.id;
  item.view->Setup(tool, tool.id == _tools->GetSelectedColorId());
  item.view->RemoveSelectedListeners();
  item.view->selected.Add(Delegate<>(*this, [this, view = item.view] { UpdateSelectedColor(*view); }));
}

void ShelfPaletteColors::UpdateSelectedColor(ColorPaletteView& view) {
  const auto item = std::ranges::find(_createdPalettes, Ref<ColorPaletteView>(view), &Item::view);
  const int id = item->colorId;
  DeselectAllPalettes();
  _tools->ChangeCurrentColor(id);
  view.SetSelected(true);
  HideAsync(Lifetime()).Forget();
  _shelf->OnColorSelected();
  _analytics->OnUserUpdatedColor(id);
}

void ShelfPaletteColors::DeselectAllPalettes() {
  for (const Item& item : _createdPalettes) item.view->SetSelected(false);
}

void ShelfPaletteColors::HandleShinesReady() {
  if (_tools->HasCurrentTool()) UpdateColorsParam();
}

}  // namespace App::Tools
