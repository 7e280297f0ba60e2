#pragma once
#include "Graphics/SpriteRenderer.h"
#include "Motion/ObjectTweens.h"
#include "Workshop/Bench.h"

namespace Workshop {

// A light that flares up twice over a tile to call the child, and is hidden otherwise.
class TileHelpHighlighter : public Component {
 public:
  Required<SpriteRenderer> highlightRenderer{*this, "highlightRenderer"};
  float flickerDuration = 0.1f;  // each way

  void PlayFlicker();  // nothing while it still flickers
  void Cancel();

  void OnCreated() override;

 private:
  void Rest();

  float _initialAlpha = 1;
  Tween _currentTween;
};

void BuildTileHelp(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
