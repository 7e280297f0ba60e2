#pragma once
#include <functional>

#include "App/Tools/Brushes/ToolSize.h"
#include "Async/Task.h"
#include "Graphics/Camera.h"
#include "Motion/ObjectTweens.h"

namespace App::Characters {

using namespace Engine;

// On the main camera: frames the part that is traced or the whole character. However near it is to a part,
// the brush has the same size on the screen. When the screen changes its shape, it frames the same anew.
class CameraController : public Component {
 public:
  static constexpr float HomeSize = 5.4f;
  static constexpr float ToolSizeAtHome = 0.7f;

  Required<SceneObject> ground{*this, "ground"};  // behind everything, always as large as the screen
  bool isGroundCovered = false;                   // a backdrop hides the ground, so it isn't drawn

  void Init(bool canZoomDrawing, bool skipZoomOut);
  // Frames all that is visible of the object and its children.
  Task<> TryZoomDrawingAsync(SceneObject& drawingPart);
  Task<> ZoomOutAsync(SceneObject& character, SceneObject& decor, float time);
  void Reset();

  void OnLateUpdate() override;

 private:
  struct View {
    Vec2 center;
    float size = HomeSize;
  };
  static View ViewOfPart(const SceneObject& drawingPart);
  static View ViewOfAll(const SceneObject& character, const SceneObject& decor);
  Task<> GoTo(View view, float time);
  void Stand(const View& view);
  Tween Resize(float size, float time);
  Tween Move(Vec2 place, float time);
  void KillMoves();

  Needs<Tools::ToolSize> _toolSize{*this};
  bool _canZoomDrawing = false, _skipZoomOut = false;
  std::function<View()> _view;  // what to frame, for the shape that the screen has now
  float _aspect = 0;
};

}  // namespace App::Characters
