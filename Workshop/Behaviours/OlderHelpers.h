#pragma once
#include "Input/EventSystem.h"
#include "Input/Input.h"
#include "Toolkit/Native/MyNativeBindings.h"
#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

class OpenUrl : public Component {
 public:
  void OnUrlButtonPressed(const std::string& url) { Toolkit::MyNativeBindings::OpenURL(url); }
};

// Keeps the shape that its object has at first, at another width or else another height; 0: none is set.
class RelativeStreching : public Component {
 public:
  float width = 0, height = 0;

  void OnStart() override { _initial = UI::RectOf(Object()).Size(); }
  void OnUpdate() override {
    if (width != 0)
      UI::RectOf(Object()).Size({width, width * _initial.y / _initial.x});
    else if (height != 0)
      UI::RectOf(Object()).Size({height * _initial.x / _initial.y, height});
  }

 private:
  Vec2 _initial;
};

namespace RaycastHelper {
// Whether the first finger is on anything that can be touched.
inline bool IsPointerOverUIObject(const EventSystem& events) {
  const auto& touches = Input::Current().Touches();
  std::vector<RaycastHit> hits;
  if (!touches.empty()) events.RaycastAll(touches.front().position, hits);
  return !hits.empty();
}
}  // namespace RaycastHelper

}  // namespace Workshop
