#include "App/Analytics/AnalyticsExtensions.h"

#include <algorithm>
#include <map>

#include "App/Game/GameMode.h"

namespace App::Analytics {

std::string GetAnalyticsActiveSceneName(Game::State state, const std::string& sceneName) {
  static const std::map<std::string, std::string> names{
      {"Intro", "intro"},
      {"ModeMenu", "main_menu"},
      {"MainMenu", "select_category_origin"},
      {"Gallery", "select_image_origin"},
      {"FreeContent", "select_image_origin"},
      {"ShelfScene_DS", "more_apps"},
      {"ForParents_DS", "for_parents"},
  };
  if (sceneName == "Game") return GetDrawingAnalyticsSceneName(state);
  if (const auto found = names.find(sceneName); found != names.end()) return found->second;
  const Game::GameMode* mode = Game::GameModes::Current().WithMenu(sceneName);
  return mode ? mode->menuInStatistics : Game::GameMode().menuInStatistics;
}

std::string GetDrawingAnalyticsSceneName(Game::State state) {
  using enum Game::State;
  static const std::map<Game::State, std::string> names{
      {Drawing, "game_drawing_origin"},
      {AutoDrawing, "game_coloring_origin"},
      {Coloring, "game_coloring_origin"},
      {Animation, "game_animation_origin"},
  };
  if (const auto found = names.find(state); found != names.end()) return found->second;
  const Game::GameMode* mode = Game::GameModes::Current().With(state);
  return mode ? "game_" + mode->statistics : "none";
}

std::string GetMandalaCategoryName(const std::string& mode) {
  static const std::map<std::string, std::string> names{{"x2", "mandala_2"},
                                                        {"x4", "mandala_4"},
                                                        {"x6", "mandala_6"},
                                                        {"x8", "mandala_8"},
                                                        {"Free", "mandala_0"}};
  const auto found = names.find(mode);
  return found == names.end() ? "Not found mandala category analytics name" : found->second;
}

std::string GetAnalyticsRoundTime(double span, int step) {
  const auto seconds = (long long)(span);
  return std::to_string(std::max(1LL, seconds / step * step));
}

}  // namespace App::Analytics
