#include "App/Modes/StarsDrawing/Game/Palette/ColorConfig.h"

#include "App/Modes/StarsDrawing/Game/StarsConfigs.h"

namespace App::StarsDrawing {

Color ColorConfig::Next() {
  const auto count = int(_colorsPool.size());
  const bool hasPrevious = _previous < _colorsPool.size() && count > 1;
  auto next = std::size_t(_random.Range(0, hasPrevious ? count - 1 : count));
  if (hasPrevious && next >= _previous) ++next;
  _previous = next;
  return _colorsPool[next];
}

StarColorsConfig::StarColorsConfig() {
  const std::vector<std::vector<Color>> pools{
      {Color::Hex(0xFFC83D)},
      {Color::Hex(0xFF7A59)},
      {Color::Hex(0xF77FB0)},
      {Color::Hex(0x5CC8FF)},
      {Color::Hex(0x8BE66A)},
      {Color::Hex(0xFFE08A), Color::Hex(0xFF8F70), Color::Hex(0xF99BBB), Color::Hex(0xBCA4F0),
       Color::Hex(0x9CD9F9), Color::Hex(0xB5E596)},
  };
  for (const auto& pool : pools) colors.push_back(std::make_shared<ColorConfig>(int(colors.size()), pool));
}

}  // namespace App::StarsDrawing
