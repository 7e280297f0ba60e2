#include "App/Modes/PixelDrawing/Game/PaintAnimator.h"

#include <algorithm>

#include "Async/Waits.h"
#include "Core/Time.h"

namespace App::PixelDrawing {

Task<> PaintAnimator::PlayPaintAnimation(CancellationToken token) {
  _sounds.PlaySound_GameStart();
  float duration = _config.maxIconAppearanceDuration;
  const auto together = std::size_t(std::max(_config.numberAnimationsPlayedWhenRestartingGame, 1));
  for (int number = 0; number < int(_data.colors.size()); ++number) {
    const auto tiles = _data.TilesOf(number);
    for (std::size_t i = 0; i < tiles.size(); ++i) {
      if (i % together == 0) {
        if (i > 0) co_await Delay(double(duration), token);
        if (duration > _config.minIconAppearanceDuration) duration -= _config.stepChangeAppearanceDuration;
      }
      tiles[i]->PlayIconAnimation(Time::Now(), duration);
    }
    co_await Delay(double(duration), token);
  }
}

Task<> PaintAnimator::PlayDisappearAnimation(CancellationToken token) {
  _sounds.StopSound_GameStart();
  for (Tile& tile : _data.tiles) tile.PlayDisappearAnimation(Time::Now(), _config.paintAnimationDuration);
  co_await Delay(double(_config.paintAnimationDuration), token);
}

}  // namespace App::PixelDrawing
