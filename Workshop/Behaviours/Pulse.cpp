#include "Workshop/Behaviours/Pulse.h"

#include "Async/Waits.h"
#include "Motion/ObjectTweens.h"

namespace Workshop {

using namespace Engine;

void Pulse::OnEnabled() {
  if (isPlayingOnEnable) Play();
}

void Pulse::Play() {
  if (std::exchange(_isPlaying, true)) return;
  Repeat(_cancellation.Restart()).Forget();
}

void Pulse::Stop() {
  _cancellation.Cancel();
  _isPlaying = false;
}

Task<> Pulse::Repeat(CancellationToken token) {
  while (true) {
    if (_counter == pulseCount) {
      _counter = 0;
      co_await Delay(pulseDelay, token);
    }
    ++_counter;
    co_await ScaleTo(pulseScale, token);
    co_await ScaleTo(1, token);
  }
}

Task<> Pulse::ScaleTo(float scale, CancellationToken token) {
  return Engine::ScaleTo(Object(), scale, pulseTime).Ease(Ease::InOutSine).EndOrCancel(std::move(token));
}

}  // namespace Workshop
