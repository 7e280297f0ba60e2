#pragma once
#include "App/Modes/PixelDrawing/Content/PixelDrawingGameSounds.h"
#include "App/Modes/PixelDrawing/Game/Board/PixelArtRuntimeData.h"
#include "Async/Task.h"

namespace App::PixelDrawing {

// How a board fills and empties.
class PaintAnimator : public IDisposable {
 public:
  PaintAnimator(PixelArtRuntimeData& data, const PixelDrawingGameplayAnimationConfig& config,
                PixelDrawingGameSounds& sounds)
      : _data(data), _config(config), _sounds(sounds) {}

  // The signs pop up colour by colour, ever faster.
  Task<> PlayPaintAnimation(CancellationToken token);
  // All that is painted shrinks away.
  Task<> PlayDisappearAnimation(CancellationToken token);
  void Dispose() override { _sounds.StopSound_GameStart(); }

 private:
  PixelArtRuntimeData& _data;
  const PixelDrawingGameplayAnimationConfig& _config;
  PixelDrawingGameSounds& _sounds;
};

}  // namespace App::PixelDrawing
