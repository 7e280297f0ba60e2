#pragma once
#include <map>
#include <optional>

#include "App/Tools/Analytics/GameProcessAnalyticsSender.h"
#include "App/Tools/Shelf/ShelfPalette.h"
#include "App/Tools/Shelf/ToolShelfConfiguration.h"
#include "App/Tools/Shelf/ToolView.h"

namespace App::Tools {

class ShelfToolsColoring;

// The game's tools, side by side on a board.
class ShelfPaletteInstrument : public ShelfPalette {
 public:
  Required<SceneObject> instrumentsContainer{*this, "instrumentsContainer"};
  Required<ShelfToolsColoring> shelf{*this, "shelf"};
  std::optional<ToolShelfConfiguration> overridePreset;  // in place of the device's

  void Inject(ToolDataHolder& toolDataHolder, const GameToolsSetup& gameTools,
              ToolShelfConfigurationProvider& configuration, GameProcessAnalyticsSender& analytics);

  void Initialize() { CreateInstruments(); }
  void Setup() { UpdateSelected(Holder().CurrentToolType()); }
  void UpdateInstrumentsImage();
  void UpdateInstrument(ToolType type);
  void UpdateSelected(ToolType type);

 protected:
  void HandleShinesReady() override { UpdateInstrumentsImage(); }

 private:
  const ToolShelfConfiguration& Preset() const {
    return overridePreset ? *overridePreset : _configuration->TargetPreset;
  }
  float ToolWidth() const;
  void CreateInstruments();
  void CreateInstrument(ToolType type);
  void ShowColor(ToolType type, ToolView& view);
  void HandleToolSelected(ToolType type);

  const GameToolsSetup* _gameTools = nullptr;
  ToolShelfConfigurationProvider* _configuration = nullptr;
  GameProcessAnalyticsSender* _analytics = nullptr;
  std::map<ToolType, Ref<ToolView>> _toolsByTypes;
};

}  // namespace App::Tools
