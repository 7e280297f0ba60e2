#include "App/Modes/ColorByNumber/Game/Quarters/SpriteHighlightController.h"

#include "Async/Waits.h"

namespace App::ColorByNumber {

void SpriteHighlightController::Open(const std::vector<NumberedField*>& images) {
  _images = images;
  _shownNumber = -1;
  ShowNumber();
}

void SpriteHighlightController::ShowNumber() {
  PaintOver(_shownNumber, false);
  PaintOver(_shownNumber = _gameState.selectedNumber, true);
}

void SpriteHighlightController::PaintOver(int number, bool withChecks) {
  float delay = 0;
  for (NumberedField* image : _images) {
    if (image->colorId != number || image->IsClaimed()) continue;
    image->PaintOver(withChecks, delay);
    if (withChecks) delay += _config.waitingTimeBetweenColorings;
  }
}

void SpriteHighlightController::ShowHint() {
  for (NumberedField* image : _images)
    if (image->colorId == _gameState.selectedNumber) image->PlayFlicker();
}

Task<> SpriteHighlightController::HintAgainAndAgain(CancellationToken token) {
  while (true) {
    co_await Delay(_config.waitingDurationBetweenHints, token);
    ShowHint();
  }
}

}  // namespace App::ColorByNumber
