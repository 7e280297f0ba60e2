#pragma once
#include "App/Modes/ColorByNumber/Game/Picture/NumbersPicture.h"
#include "App/Sounds/CommonSounds.h"
#include "Graphics/Camera.h"
#include "Graphics/SpriteMask.h"

namespace App::ColorByNumber {

// Looks at the whole picture or at one of its quarters through a square window between the buttons. The
// picture slides under the window; the camera only comes nearer.
class QuarterCamera : public Component {
 public:
  Required<Camera> camera{*this, "camera"};
  Required<SpriteMask> window{*this, "window"};
  Required<SpriteRenderer> frame{*this, "frame"}, paper{*this, "paper"};
  Required<SceneObject> ground{*this, "ground"};  // behind everything, always as large as the screen

  void Initialize(SceneObject& picture);
  Task<> ZoomToQuadrant(int index, bool zoomFromFullView, CancellationToken token);
  Task<> ZoomToFullView(CancellationToken token);

  void OnCreated() override;

 private:
  Task<> Zoom(float side, Vec2 place, CancellationToken token);
  void Show(float side);
  void Fit() { Show(_side); }

  Needs<ColorByNumberGameplayAnimationConfig> _config{*this};
  Needs<NumbersSounds> _innerSounds{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Ref<SceneObject> _picture;
  float _side = NumbersPicture::Side;  // of the window, units
  Tween _zoom;
};

// Makes the camera with its window, and the ground behind them.
QuarterCamera& AddPictureCamera(SceneObject& game);

}  // namespace App::ColorByNumber
