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
      : colors_(colors), items_(items), visuals_(visuals), shines_(shines) {}

  Event<> Updated;  // the tool in hand or its colour

  const std::optional<ToolDataset>& CurrentTool() const { return currentTool_; }
  ToolType CurrentToolType() const { return currentTool_.value().CurrentToolType; }
  bool HasCurrentTool() const { return currentTool_.has_value(); }
  const ToolColorData* ToolData() const { return toolData_; }  // the colour set in force

  // Back to each tool's default colour.
  void InitializeColors();
  // Takes the colours of the current pack; another set than before brings its own default colours.
  void ChooseData();

  void SetCurrentTool(ToolType type);
  void ChangeCurrentColor(int colorId);
  void ResetToolData() { currentTool_.reset(); }  // nothing in hand

  // Any tool in its own colour.
  std::optional<ToolDataset> GetToolData(ToolType type);
  // What the tool in hand can be changed to, in order; none for an id that no list has.
  std::vector<std::optional<ToolDataset>> GetCurrentPaletteCollection();
  int GetCurrentColorsCount() const { return toolData_->GetColorsCount(CurrentToolType()); }
  int GetSelectedColorId() const { return ColorIdOf(CurrentToolType()); }
  const ToolVisual& GetToolVisual(ToolType type) const { return visuals_.Get(type); }

  bool ShinesPrepared() const { return shinesPrepared_; }
  Task<> PrepareShinesAsync();
  void UnloadShines();
  void HandleDispose() override { UnloadShines(); }

 private:
  // Lookups may call back; those calls do nothing but warn.
  template <class Lookup>
  bool Process(const char* operation, Lookup lookup);
  int ColorIdOf(ToolType type) const;

  const IColorDataProvider& colors_;
  const IToolItemProvider& items_;
  const ToolVisualData& visuals_;
  ShineToolDataProvider& shines_;
  std::map<ToolType, int> colorIdsByTypes_;
  std::optional<ToolDataset> currentTool_;
  const ToolColorData* toolData_ = nullptr;
  bool shinesPrepared_ = false;
  bool isProcessing_ = false;
};

}  // namespace App::Tools
