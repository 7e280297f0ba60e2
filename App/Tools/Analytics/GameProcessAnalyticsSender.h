#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Game/StateProvider.h"
#include "App/Tools/ToolType.h"

namespace App::Tools {

// Tells which tools and colours children change to, and from what. Remembers both from scene to scene.
class GameProcessAnalyticsSender {
 public:
  GameProcessAnalyticsSender(const Game::IStateProvider& stateProvider, Analytics::AnalyticsSender& sender)
      : _stateProvider(stateProvider), _sender(sender) {}

  ToolType CurrentTool() const { return _currentTool; }
  bool IsTrackableState() const;  // otherwise changes are forgotten
  void OnUserChangedTool(ToolType newTool);
  void OnUserUpdatedColor(int newColorIndex);

 private:
  const Game::IStateProvider& _stateProvider;
  Analytics::AnalyticsSender& _sender;
  ToolType _previousTool = ToolType::DrawMarker, _currentTool = ToolType::DrawMarker;
  int _previousColorIndex = -1, _currentColorIndex = -1;
};

}  // namespace App::Tools
