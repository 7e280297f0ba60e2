#include "App/Analytics/AnalyticsExtensions.h"

#include <algorithm>
#include <map>

namespace App::Analytics {

std::string GetAnalyticsActiveSceneName(const std::string& sceneName) {
  static const std::map<std::string, std::string> names{
      {"Intro", "intro"},
      {"ModeMenu", "main_menu"},
      {"MainMenu", "select_category_origin"},
      {"Gallery", "select_image_origin"},
      {"FreeContent", "select_image_origin"},
      {"ColoringMenu", "select_image_coloring"},
      {"MandalaMenu", "select_image_mandala"},
      {"FreeDrawingMenu", "select_image_free_drawing"},
      {"ColorByNumberMenu", "select_image_cbn"},
      {"PixelDrawingMenu", "select_image_pixel"},
      {"DotToDotMenu", "select_image_dtd"},
      {"StarsDrawingMenu", "select_image_stars_drawing"},
      {"ShelfScene_DS", "more_apps"},
      {"ForParents_DS", "for_parents"},
  };
  const auto found = names.find(sceneName);
  return found == names.end() ? "Not found analytics scene name" : found->second;
}

std::string GetAnalyticsRoundTime(std::chrono::duration<double> span, int step) {
  const auto seconds = (long long)(span.count());
  return std::to_string(std::max(1LL, seconds / step * step));
}

}  // namespace App::Analytics
