#pragma once
#include "App/Modes/ColorByNumber/Game/Quarters/QuarterPlay.h"

namespace App::ColorByNumber {

// Plays the quarters that aren't done yet, from the upper left clockwise, then looks at the whole picture.
class QuarterSequence : public Tracked {
 public:
  Event<> OnPaintingFinished;

  QuarterSequence(QuarterPlay& state, QuarterCamera& quarterCamera, NumbersProgressService& progress,
                  const OpenNumbersPicture& picture, const ColorByNumberGameplayAnimationConfig& config)
      : _state(state),
        _quarterCamera(quarterCamera),
        _progress(progress),
        _picture(picture),
        _config(config) {}

  // What was being played ends first.
  void SetFirstState();
  bool CanPainting() const { return _state.IsCanPainting(); }
  void FastStopWork();

 private:
  Task<> PlayAsync(CancellationToken token);

  QuarterPlay& _state;
  QuarterCamera& _quarterCamera;
  NumbersProgressService& _progress;
  const OpenNumbersPicture& _picture;
  const ColorByNumberGameplayAnimationConfig& _config;
  CancellationSource _run;
};

}  // namespace App::ColorByNumber
