#pragma once
#include "App/Modes/ColorByNumber/Game/Quarters/State.h"

namespace App::ColorByNumber {

// Plays the quarters that aren't done yet, from the upper left clockwise, then looks at the whole picture.
class StateController : public Tracked {
 public:
  Event<> OnPaintingFinished;

  StateController(State& state, TestCalculator& testCalculator, CBNProgressService& progress,
                  const ColoringObjectGenerator& picture,
                  const ColorByNumberGamemeplayAnimationConfig& config)
      : _state(state),
        _testCalculator(testCalculator),
        _progress(progress),
        _picture(picture),
        _config(config) {}

  // What was being played ends first.
  void SetFirstState();
  bool CanPainting() const { return _state.IsCanPainting(); }
  void FastStopWork();

 private:
  Task<> PlayAsync(CancellationToken token);

  State& _state;
  TestCalculator& _testCalculator;
  CBNProgressService& _progress;
  const ColoringObjectGenerator& _picture;
  const ColorByNumberGamemeplayAnimationConfig& _config;
  CancellationSource _run;
};

}  // namespace App::ColorByNumber
