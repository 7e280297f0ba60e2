#include "App/Modes/ColorByNumber/Game/Quarters/StateController.h"

#include "Async/Waits.h"

namespace App::ColorByNumber {

void StateController::SetFirstState() {
  FastStopWork();
  PlayAsync(_run.Restart()).Forget();
}

void StateController::FastStopWork() {
  _run.Cancel();
  _state.FastExit();
}

Task<> StateController::PlayAsync(CancellationToken token) {
  co_await Delay(_config.DurationWaitBetweenStates, token);
  bool isFirst = true;
  for (const StateImagesData& quarter : _picture.Picture().StateImages()) {
    CBNStateData& record = _progress.RecordOf(quarter.Index);
    if (record.IsComplited) continue;
    co_await _state.PlayAsync(quarter, std::exchange(isFirst, false), token);
    record.IsComplited = true;
    _progress.SaveProgressAsync().Forget();  // with its snapshot: the card shows it, whatever happens
  }
  co_await _testCalculator.ZoomToFullView(token);
  OnPaintingFinished();
}

}  // namespace App::ColorByNumber
