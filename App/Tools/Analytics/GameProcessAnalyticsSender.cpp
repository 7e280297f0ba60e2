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
  return std::ranges::find(Trackable, stateProvider_.CurrentState()) != std::end(Trackable);
}

void GameProcessAnalyticsSender::OnUserChangedTool(ToolType newTool) {
  if (!IsTrackableState()) return;
  previousTool_ = std::exchange(currentTool_, newTool);
  sender_.SendSceneRelatedEvent("ds_change_tool",
                                {{"tool", TextOf(currentTool_)}, {"prev_tool", TextOf(previousTool_)}});
}

void GameProcessAnalyticsSender::OnUserUpdatedColor(int newColorIndex) {
  if (!IsTrackableState() || newColorIndex == currentColorIndex_) return;
  previousColorIndex_ = std::exchange(currentColorIndex_, newColorIndex);
  sender_.SendSceneRelatedEvent("ds_change_color",
                                {{"color", TextOf(currentTool_, currentColorIndex_)},
                                 {"prev_color", TextOf(previousTool_, previousColorIndex_)}});
}

}  // namespace App::Tools
