#pragma once
#include "Async/Task.h"
#include "Scene/Component.h"

namespace Workshop {

// Draws the eye to its object: it rests, grows a few times and begins anew.
class Pulse : public Engine::Component {
 public:
  int _pulseCount = 2;
  float _pulseTime = 0.5f, _pulseDelay = 5;  // up or back; the rest between groups
  float _pulseScale = 1.1f;
  bool _isPlayingOnEnable = true;

  void Play();
  void Stop();  // it stays as large as it is, and goes on from there

  void OnCreated() override { _counter = _pulseCount; }
  void OnEnabled() override;
  void OnDisabled() override { Stop(); }

 private:
  Engine::Task<> Repeat(Engine::CancellationToken token);
  Engine::Task<> ScaleTo(float scale, Engine::CancellationToken token);

  int _counter = 0;
  bool _isPlaying = false;
  Engine::CancellationSource _cancellation;
};

}  // namespace Workshop
