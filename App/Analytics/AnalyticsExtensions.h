#pragma once
#include <string>

#include "App/Game/StateProvider.h"

namespace App::Analytics {

// How a scene is called in events; the scene "Game" by what the child does there.
std::string GetAnalyticsActiveSceneName(Game::State state, const std::string& sceneName);
std::string GetDrawingAnalyticsSceneName(Game::State state);

// Such as "x2", or "Free".
std::string GetMandalaCategoryName(const std::string& mode);

// Seconds, down to a multiple of the step, but at least one.
std::string GetAnalyticsRoundTime(double span, int step = 5);

}  // namespace App::Analytics
