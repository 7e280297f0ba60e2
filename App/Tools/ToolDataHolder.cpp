#include "App/Tools/ToolDataHolder.h"

#include "App/Tools/Shine/ShineToolDataProvider.h"
#include "Core/Finally.h"
#include "Core/Log.h"

namespace App::Tools {

template <class Lookup>
bool ToolDataHolder::Process(const char* operation, Lookup lookup) {
  if (isProcessing_) {
    Log::Warning(std::string(operation) + " called while processing");
    return false;
  }
  isProcessing_ = true;
  const Finally end([this] { isProcessing_ = false; });
  lookup();
  return true;
}

int ToolDataHolder::ColorIdOf(ToolType type) const {
  const auto found = colorIdsByTypes_.find(type);
  if (found == colorIdsByTypes_.end()) throw Failure("no colour is chosen for the tool " + NameOf(type));
  return found->second;
}

void ToolDataHolder::InitializeColors() {
  if (!toolData_) return ChooseData();
  colorIdsByTypes_.clear();
  for (const ToolPaletteByType& palette : toolData_->GetPalettesData())
    colorIdsByTypes_.try_emplace(palette.Type, palette.DefaultItemId);
}

void ToolDataHolder::ChooseData() {
  const ToolColorData& data = colors_.GetData();
  if (&data == toolData_) return;
  toolData_ = &data;
  InitializeColors();
}

void ToolDataHolder::SetCurrentTool(ToolType type) {
  const bool isDone =
      Process("SetCurrentTool", [&] { currentTool_ = items_.TryGetToolItem(ColorIdOf(type), type); });
  if (isDone) Updated();
}

void ToolDataHolder::ChangeCurrentColor(int colorId) {
  const bool isDone = Process("ChangeCurrentColor", [&] {
    const ToolType type = CurrentToolType();
    colorIdsByTypes_[type] = colorId;
    currentTool_ = items_.TryGetToolItem(colorId, type);
  });
  if (isDone) Updated();
}

std::optional<ToolDataset> ToolDataHolder::GetToolData(ToolType type) {
  std::optional<ToolDataset> tool;
  Process("GetToolData", [&] { tool = items_.TryGetToolItem(ColorIdOf(type), type); });
  return tool;
}

std::vector<std::optional<ToolDataset>> ToolDataHolder::GetCurrentPaletteCollection() {
  std::vector<std::optional<ToolDataset>> palette;
  Process("GetCurrentPaletteCollection", [&] {
    const ToolType type = CurrentToolType();
    for (const int id : toolData_->Get(type).PaletteData.IndexesSequence)
      palette.push_back(items_.TryGetToolItem(id, type));
  });
  return palette;
}

Task<> ToolDataHolder::PrepareShinesAsync() {
  co_await shines_.PrepareShinesAsync();
  shinesPrepared_ = true;
}

void ToolDataHolder::UnloadShines() {
  shines_.HandleDispose();
  shinesPrepared_ = false;
}

}  // namespace App::Tools
