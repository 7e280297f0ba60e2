#pragma once
#include <map>
#include <optional>
#include <vector>

#include "App/Game/DisposeObserver.h"
#include "App/Tools/ToolItemProvider.h"
#include "App/Tools/ToolVisualData.h"
#include "Async/Task.h"
#include "Core/Event.h"

namespace App::Tools {

// The tool in hand and the colour chosen for each tool, for as long as a painting scene lives.
// Shelves write here; brushes, trail and sounds follow Updated.
class ToolDataHolder : public Tracked, public Game::IDrawingSceneDisposeObserver {
 public:
  ToolDataHolder(const IColorDataProvider& colors, const IToolItemProvider& items,
                 const ToolVisualData& visuals, ShineToolDataProvider& shines)
      : _colors(colors), _items(items), _visuals(visuals), _shines(shines) {}

  Event<> Updated;  // the tool in hand or its colour

  const std::optional<ToolDataset>& CurrentTool() const { return _currentTool; }
  ToolType CurrentToolType() const { return _currentTool.value().CurrentToolType; }
  bool HasCurrentTool() const { return _currentTool.has_value(); }
  const ToolColorData* ToolData() const { return _toolData; }  // the colour set in force

  // Back to each tool's default colour.
  void InitializeColors();
  // Takes the colours of the current pack; another set than before brings its own default colours.
  void ChooseData();

  void SetCurrentTool(ToolType type);
  void ChangeCurrentColor(int colorId);
  void ResetToolData() { _currentTool.reset(); }  // nothing in hand

  // Any tool in its own colour.
  std::optional<ToolDataset> GetToolData(ToolType type);
  // What the tool in hand can be changed to, in order; none for an id that no list has.
  std::vector<std::optional<ToolDataset>> GetCurrentPaletteCollection();
  int GetCurrentColorsCount() const { return _toolData->GetColorsCount(CurrentToolType()); }
  int GetSelectedColorId() const { return ColorIdOf(CurrentToolType()); }
  const ToolVisual& GetToolVisual(ToolType type) const { return _visuals.Get(type); }

  bool ShinesPrepared() const { return _shinesPrepared; }
  Task<> PrepareShinesAsync();
  void UnloadShines();
  void HandleDispose() override { UnloadShines(); }

 private:
  // Lookups may call back; those calls do nothing but warn.
  template <class Lookup>
  bool Process(const char* operation, Lookup lookup);
  int ColorIdOf(ToolType type) const;

  const IColorDataProvider& _colors;
  const IToolItemProvider& _items;
  const ToolVisualData& _visuals;
  ShineToolDataProvider& _shines;
  std::map<ToolType, int> _colorIdsByTypes;
  std::optional<ToolDataset> _currentTool;
  const ToolColorData* _toolData = nullptr;
  bool _shinesPrepared = false;
  bool _isProcessing = false;
};

}  // namespace App::Tools
