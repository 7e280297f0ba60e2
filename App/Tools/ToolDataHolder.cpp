#include "App/Tools/ToolDataHolder.h"

#include "App/Tools/Shine/ShineToolDataProvider.h"
#include "Core/Finally.h"
#include "Core/Log.h"

namespace App::Tools {

template <class Lookup>
bool ToolDataHolder::Process(const char* operation, Lookup lookup) {
  if (_isProcessing) {
    Log::Warning(std::string(operation) + " called while processing");
    return false;
  }
  _isProcessing = true;
  const Finally end([this] { _isProcessing = false; });
  lookup();
  return true;
}

int ToolDataHolder::ColorIdOf(ToolType type) const {
  const auto found = _colorIdsByTypes.find(type);
  if (found == _colorIdsByTypes.end()) throw Failure("no colour is chosen for the tool " + NameOf(type));
  return found->second;
}

void ToolDataHolder::InitializeColors() {
  if (!_toolData) return ChooseData();
  _colorIdsByTypes.clear();
  for (const ToolPaletteByType& palette : _toolData->GetPalettesData())
    _colorIdsByTypes.try_emplace(palette.Type, palette.DefaultItemId);
}

void ToolDataHolder::ChooseData() {
  const ToolColorData& data = _colors.GetData();
  if (&data == _toolData) return;
  _toolData = &data;
  InitializeColors();
}

void ToolDataHolder::SetCurrentTool(ToolType type) {
  const bool isDone =
      Process("SetCurrentTool", [&] { _currentTool = _items.TryGetToolItem(ColorIdOf(type), type); });
  if (isDone) Updated();
}

void ToolDataHolder::ChangeCurrentColor(int colorId) {
  const bool isDone = Process("ChangeCurrentColor", [&] {
    const ToolType type = CurrentToolType();
    _colorIdsByTypes[type] = colorId;
    _currentTool = _items.TryGetToolItem(colorId, type);
  });
  if (isDone) Updated();
}

std::optional<ToolDataset> ToolDataHolder::GetToolData(ToolType type) {
  std::optional<ToolDataset> tool;
  Process("GetToolData", [&] { tool = _items.TryGetToolItem(ColorIdOf(type), type); });
  return tool;
}

std::vector<std::optional<ToolDataset>> ToolDataHolder::GetCurrentPaletteCollection() {
  std::vector<std::optional<ToolDataset>> palette;
  Process("GetCurrentPaletteCollection", [&] {
    const ToolType type = CurrentToolType();
    for (const int id : _toolData->Get(type).PaletteData.IndexesSequence)
      palette.push_back(_items.TryGetToolItem(id, type));
  });
  return palette;
}

Task<> ToolDataHolder::PrepareShinesAsync() {
  co_await _shines.PrepareShinesAsync();
  _shinesPrepared = true;
}

void ToolDataHolder::UnloadShines() {
  _shines.HandleDispose();
  _shinesPrepared = false;
}

}  // namespace App::Tools
