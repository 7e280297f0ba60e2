#include "App/Modes/ColorByNumber/Game/Touch/AutomaticColoringController.h"

#include "Async/Waits.h"
#include "Core/Finally.h"

namespace App::ColorByNumber {

void AutomaticColoringController::CompleteCurrentSession() {
  _coloringQueue.insert(_coloringQueue.end(), _claimed.begin(), _claimed.end());
  _claimed.clear();
  if (!_isProcessing) StartColoring(_tokenSource.Token()).Forget();
}

Task<> AutomaticColoringController::StartColoring(CancellationToken token) {
  _isProcessing = true;
  const Finally end([this] { _isProcessing = false; });
  while (!_coloringQueue.empty()) {
    const Ref<NumberedField> image = _coloringQueue.front();
    _coloringQueue.pop_front();
    if (image) Fill(image, token).Forget();
    co_await Delay(_config.waitingDurationForQueue, token);
  }
}

Task<> AutomaticColoringController::Fill(Ref<NumberedField> image, CancellationToken token) {
  ++_filling;
  const Finally end([this] { --_filling; });
  _sounds.brushAnim.Play();
  co_await image->FillAsync(_angle += RotationAngle, token);
}

void AutomaticColoringController::Clear() {
  _claimed.clear();
  _coloringQueue.clear();
  _tokenSource.Restart();
}

}  // namespace App::ColorByNumber
