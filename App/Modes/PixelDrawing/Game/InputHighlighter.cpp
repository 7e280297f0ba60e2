#include "App/Modes/PixelDrawing/Game/InputHighlighter.h"

#include <algorithm>

#include "Core/Time.h"

namespace App::PixelDrawing {

void InputHighlighter::TurnOnBacklightingOnTiles(int number) {
  TurnOffBacklighting();
  _litNumber = number;
  const auto tiles = _data.TilesOf(number);
  const double delay = std::min(HighlightDelay, LongestRipple / double(tiles.size()));
  double start = Time::Now();
  for (Tile* tile : tiles) tile->EnableBacklight(start += delay, _config.enableFilledIconDuration);
}

void InputHighlighter::TurnOffBacklighting() {
  for (Tile* tile : _data.TilesOf(_litNumber))
    tile->DisableBacklight(Time::Now(), _config.iconAppearanceDuration);
  _litNumber = -1;
}

void InputHighlighter::ReactToIncorrectPress() {
  if (_data.IsFinished()) return;
  for (Tile* tile : _data.TilesOf(_chosen.number)) tile->PlayHelpHighlight(Time::Now(), _config);
}

void InputHighlighter::StopHelpHighlight() {
  for (Tile* tile : _data.TilesOf(_chosen.number)) tile->StopHelpHighlight();
}

}  // namespace App::PixelDrawing
