#pragma once
#include "Graphics/SpriteRenderer.h"
#include "Workshop/Bench.h"

namespace Workshop::Numbers {

// The camera goes from quarter to quarter of a picture, then shows all of it, and so on.
class ImageQuadrantCalculator : public Component {
 public:
  float moveDuration = 0.5f;
  float framePadding = 0.9f;  // what share of the view a quarter fills
  Required<SpriteRenderer> spriteRenderer{*this, "spriteRenderer"};

  void OnStart() override;
  void MoveToNextQuadrant();
  int Step() const { return _currentQuadrantIndex; }

 private:
  void Zoom(Vec2 position, float size);

  int _currentQuadrantIndex = -1;  // 4: the whole picture
  Vec2 _initialSpritePosition;
  float _initialOrthographicSize = 0;
};

void BuildQuarters(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop::Numbers
