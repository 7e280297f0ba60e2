#include "App/Tools/ToolType.h"

#include <array>

namespace App::Tools {

std::string NameOf(ToolType type) {
  static constexpr std::array Names = {"DrawMarker", "Brush",  "Eraser", "Fill",      "Marker",
                                       "Pattern",    "Pencil", "Shine",  "DrawShine", "DrawPattern"};
  return Names.at(std::size_t(type));
}

}  // namespace App::Tools
