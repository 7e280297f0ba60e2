#pragma once
#include <functional>

#include "App/Tools/Brushes/ToolSize.h"
#include "Async/Task.h"
#include "Graphics/Camera.h"
#include "Motion/ObjectTweens.h"

namespace App::Characters {

using namespace Engine;

// On the main camera: frames the part that is traced or the whole character. A brush covers the same share of
// a part whatever the zoom. When the screen changes its shape, it frames the same anew.
class CameraController : public Component {
 public:
  static constexpr float HomeSize = 5.4f;
  static constexpr float ToolSizeAtHome = 0.7f;

  Required<SceneObject> ground{*this, "ground"};  // behind everything, always as large as the screen
  bool isGroundCovered = false;                   // while nothing is seen of it, it isn't drawn

  void Init(bool canZoomDrawing, bool skipZoomOut);
  // To all that is visible from the object down.
  Task<> TryZoomDrawingAsync(SceneObject& drawingPart);
  // To the character with its decor.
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
  std::function<View()> _view;  // on the screen as it is now
  float _aspect = 0;
};

}  // namespace App::Characters
