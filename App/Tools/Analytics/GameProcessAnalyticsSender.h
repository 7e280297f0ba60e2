#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Game/StateProvider.h"
#include "App/Tools/ToolType.h"

namespace App::Tools {

// Tells which tools and colours children change to, and from what. Remembers both from scene to scene.
class GameProcessAnalyticsSender {
 public:
  GameProcessAnalyticsSender(const Game::IStateProvider& stateProvider, Analytics::AnalyticsSender& sender)
      : stateProvider_(stateProvider), sender_(sender) {}

  ToolType CurrentTool() const { return currentTool_; }
  bool IsTrackableState() const;  // otherwise changes are forgotten
  void OnUserChangedTool(ToolType newTool);
  void OnUserUpdatedColor(int newColorIndex);

 private:
  const Game::IStateProvider& stateProvider_;
  Analytics::AnalyticsSender& sender_;
  ToolType previousTool_ = ToolType::DrawMarker, currentTool_ = ToolType::DrawMarker;
  int previousColorIndex_ = -1, currentColorIndex_ = -1;
};

}  // namespace App::Tools
