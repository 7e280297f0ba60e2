#include "App/Tools/Shelf/ShelfPaletteColors.h"

#include <algorithm>

#include "App/Tools/Shelf/ToolsShelf.h"

namespace App::Tools {
namespace {

// The most columns, up to six, that leave no gap in the last row; else six.
int ColumnsFor(int count) {
  for (const int columns : {6, 5, 4})
    if (count % columns == 0 && count >= columns * 2) return columns;
  return std::min(count, 6);
}

}  // namespace

void ShelfPaletteColors::Inject(ToolDataHolder& toolDataHolder, GameProcessAnalyticsSender& analytics) {
  Use(toolDataHolder);
  analytics_ = &analytics;
}

void ShelfPaletteColors::Initialize() {
  for (const Item& item : createdPalettes_) item.view->Object().Destroy();
  createdPalettes_.clear();
  AddMissingItems(std::size_t(Holder().GetCurrentColorsCount()));
}

void ShelfPaletteColors::AddMissingItems(std::size_t count) {
  while (createdPalettes_.size() < count)
    createdPalettes_.push_back({AddColorPaletteView(
        *colorsContainer, "Color" + std::to_string(createdPalettes_.size() + 1), itemSize)});
}

void ShelfPaletteColors::Setup(ToolsShelf& shelf) {
  shelf_ = shelf;
  UpdateColorsParam();
}

void ShelfPaletteColors::UpdateColorsParam() {
  const auto palette = Holder().GetCurrentPaletteCollection();
  AddMissingItems(palette.size());
  for (std::size_t i = 0; i < createdPalettes_.size(); ++i) {
    Item& item = createdPalettes_[i];
    const bool isUsed = i < palette.size() && palette[i];
    item.view->Object().SetActive(isUsed);
    if (isUsed) SetupItem(item, *palette[i]);
  }
  colorsContainer->Columns(ColumnsFor(int(palette.size())));
}

void ShelfPaletteColors::SetupItem(Item& item, const ToolDataset& tool) {
  item.colorId = tool.ColorId;
  item.view->Setup(tool, tool.ColorId == Holder().GetSelectedColorId());
  item.view->RemoveSelectedListeners();
  item.view->Selected.Add(Delegate<>(*this, [this, view = item.view] { UpdateSelectedColor(*view); }));
}

void ShelfPaletteColors::UpdateSelectedColor(ColorPaletteView& view) {
  const auto item = std::ranges::find(createdPalettes_, Ref<ColorPaletteView>(view), &Item::view);
  const int id = item->colorId;
  DeselectAllPalettes();
  Holder().ChangeCurrentColor(id);
  view.SetSelected(true);
  HideAsync(Lifetime()).Forget();
  shelf_->OnColorSelected();
  analytics_->OnUserUpdatedColor(id);
}

void ShelfPaletteColors::DeselectAllPalettes() {
  for (const Item& item : createdPalettes_) item.view->SetSelected(false);
}

void ShelfPaletteColors::HandleShinesReady() {
  if (Holder().HasCurrentTool()) UpdateColorsParam();
}

}  // namespace App::Tools
