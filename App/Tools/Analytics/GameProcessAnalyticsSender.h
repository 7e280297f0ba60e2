#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Game/StateProvider.h"
#include "App/Tools/ToolType.h"

namespace App::Tools {

// Tells the statistics which tools and colours children change to, and from what. It remembers the last ones
// from scene to scene.
class GameProcessAnalyticsSender {
 public:
  GameProcessAnalyticsSender(const Game::IStateProvider& stateProvider, Analytics::AnalyticsSender& sender)
      : _stateProvider(stateProvider), _sender(sender) {}

  ToolType CurrentTool() const { return _currentTool; }
  bool IsTrackableState() const;  // changes at other stages aren't told
  void OnUserChangedTool(ToolType newTool);
  void OnUserUpdatedColor(int newColorIndex);

 private:
  const Game::IStateProvider& _stateProvider;
  Analytics::AnalyticsSender& _sender;
  ToolType _previousTool = ToolType::DrawMarker, _currentTool = ToolType::DrawMarker;
  int _previousColorIndex = -1, _currentColorIndex = -1;
};

}  // namespace App::Tools
