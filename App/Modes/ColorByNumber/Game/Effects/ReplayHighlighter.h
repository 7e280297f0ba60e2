#pragma once
#include "App/PaintingScreen/PageFlip/PageFlipAnimator.h"
#include "Graphics/SpriteRenderer.h"

namespace App::ColorByNumber {

using namespace Engine;

// Paints white over a picture that is begun anew, from its middle outwards.
class ReplayHighlighter : public Component, public PaintingScreen::IClearProgressAnimator {
 public:
  float maxReplayRadius = 9, replayDurationRadiusIncrease = 0.45f;  // units, seconds

  Required<SpriteRenderer> oldPicture{*this, "oldPicture"};

  void SetProgressSnapshot(Shared<Sprite> snapshot) override;
  Task<> ClearProgressAsync() override;
};

// In the middle of what the camera sees.
ReplayHighlighter& AddReplayHighlighter(Camera& camera);

}  // namespace App::ColorByNumber
