#include "App/Tools/Analytics/GameProcessAnalyticsSender.h"

#include <algorithm>
#include <utility>

#include "Core/LowerCase.h"

namespace App::Tools {
namespace {

std::string TextOf(ToolType tool) { return Engine::LowerCase(NameOf(tool)); }

std::string TextOf(ToolType tool, int color) { return TextOf(tool) + "_color_" + std::to_string(color); }

}  // namespace

bool GameProcessAnalyticsSender::IsTrackableState() const {
  using Game::State;
  constexpr State Trackable[] = {State::Coloring, State::Mandala, State::FreeDrawing, State::ColoringMechanic,
                                 State::Drawing};
  return std::ranges::find(Trackable, _stateProvider.CurrentState()) != std::end(Trackable);
}

void GameProcessAnalyticsSender::OnUserChangedTool(ToolType newTool) {
  if (!IsTrackableState()) return;
  _previousTool = std::exchange(_currentTool, newTool);
  _sender.SendSceneRelatedEvent("ds_change_tool",
                                {{"tool", TextOf(_currentTool)}, {"prev_tool", TextOf(_previousTool)}});
}

void GameProcessAnalyticsSender::OnUserUpdatedColor(int newColorIndex) {
  if (!IsTrackableState() || newColorIndex == _currentColorIndex) return;
  _previousColorIndex = std::exchange(_currentColorIndex, newColorIndex);
  _sender.SendSceneRelatedEvent("ds_change_color",
                                {{"color", TextOf(_currentTool, _currentColorIndex)},
                                 {"prev_color", TextOf(_previousTool, _previousColorIndex)}});
}

}  // namespace App::Tools
